namespace Kilnheart;

/// <summary>The acorn, a helper: it acts like the raindrop, with a weapon of its own.</summary>
public sealed class AI1807 : AI1805;
