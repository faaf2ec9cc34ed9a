namespace Kilnheart;

public sealed class AI3078 : AI3006;
