namespace Kilnheart;

public sealed class AI3051 : AI3043;
