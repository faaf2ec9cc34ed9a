namespace Kilnheart;

/// <summary>The narwhal: a flying pet that only shoots.</summary>
public sealed class AI2006 : AIBabyBase;
