namespace Kilnheart;

public sealed class AI3048 : AI3034;
