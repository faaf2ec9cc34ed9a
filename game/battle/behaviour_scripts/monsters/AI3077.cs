namespace Kilnheart;

/// <summary>The old-school radish strolls like the chilli in boots, and fires four shots all around.</summary>
public sealed class AI3077 : AI3006;
