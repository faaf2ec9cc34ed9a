namespace Kilnheart;

/// <summary>The bruised beetroot strolls like the chilli in boots, and fires rings of eight.</summary>
public sealed class AI3119 : AI3006;
