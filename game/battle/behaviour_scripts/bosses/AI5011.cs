namespace Kilnheart;

/// <summary>The Founder only stands there.</summary>
public sealed class AI5011 : AIBase;
