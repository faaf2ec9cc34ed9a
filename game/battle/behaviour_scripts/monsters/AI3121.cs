namespace Kilnheart;

public sealed class AI3121 : AI3013;
