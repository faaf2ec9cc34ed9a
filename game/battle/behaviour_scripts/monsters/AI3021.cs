namespace Kilnheart;

/// <summary>The palace habanero strolls like the chilli in boots, and fires fans of three.</summary>
public sealed class AI3021 : AI3006;
