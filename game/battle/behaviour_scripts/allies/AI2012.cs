namespace Kilnheart;

/// <summary>The young phoenix: a flying pet that only shoots.</summary>
public sealed class AI2012 : AIBabyBase;
