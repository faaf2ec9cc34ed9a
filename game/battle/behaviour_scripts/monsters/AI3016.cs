namespace Kilnheart;

/// <summary>Stands still.</summary>
public sealed class AI3016 : AIBase;
