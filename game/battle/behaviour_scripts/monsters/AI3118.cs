namespace Kilnheart;

public sealed class AI3118 : AI3018;
