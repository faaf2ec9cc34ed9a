namespace Kilnheart;

/// <summary>The boxing aubergine strolls like the chilli in boots, and fires narrow fans of three.</summary>
public sealed class AI3078 : AI3006;
