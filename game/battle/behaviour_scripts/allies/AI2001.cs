namespace Kilnheart;

/// <summary>Spark, the small flame: a flying pet that only shoots.</summary>
public sealed class AI2001 : AIBabyBase;
