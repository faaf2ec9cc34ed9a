namespace Kilnheart;

public sealed class AI3112 : AI3007;
