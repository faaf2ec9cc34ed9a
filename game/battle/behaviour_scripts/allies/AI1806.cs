namespace Kilnheart;

/// <summary>The pilot light, a helper: it acts like the raindrop, with a weapon of its own.</summary>
public sealed class AI1806 : AI1805;
