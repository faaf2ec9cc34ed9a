namespace Kilnheart;

public sealed class AI3119 : AI3006;
