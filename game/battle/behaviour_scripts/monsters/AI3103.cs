namespace Kilnheart;

public sealed class AI3103 : AI3060;
