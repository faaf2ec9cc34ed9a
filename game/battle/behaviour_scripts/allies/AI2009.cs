namespace Kilnheart;

/// <summary>The fallen star: a flying pet that only shoots.</summary>
public sealed class AI2009 : AIBabyBase;
