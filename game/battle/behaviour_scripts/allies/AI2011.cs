namespace Kilnheart;

/// <summary>The axolotl: a flying pet that only shoots.</summary>
public sealed class AI2011 : AIBabyBase;
