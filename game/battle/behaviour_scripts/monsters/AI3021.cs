namespace Kilnheart;

public sealed class AI3021 : AI3006;
