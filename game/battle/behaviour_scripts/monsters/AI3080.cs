namespace Kilnheart;

public sealed class AI3080 : AI3002;
