namespace Kilnheart;

/// <summary>It only stands there.</summary>
public sealed class AI5011 : AIBase;
