namespace Kilnheart;

/// <summary>The training dummy stands still.</summary>
public sealed class AI3016 : AIBase;
