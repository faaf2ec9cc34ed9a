namespace Kilnheart;

/// <summary>The octopus: a flying pet that only shoots.</summary>
public sealed class AI2010 : AIBabyBase;
