namespace Kilnheart;

public sealed class AI3114 : AI3091;
