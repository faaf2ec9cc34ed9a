namespace Kilnheart;

/// <summary>Puff, the cloud: a flying pet that only shoots.</summary>
public sealed class AI2002 : AIBabyBase;
