namespace Kilnheart;

/// <summary>The lamb: a flying pet that only shoots.</summary>
public sealed class AI2003 : AIBabyBase;
