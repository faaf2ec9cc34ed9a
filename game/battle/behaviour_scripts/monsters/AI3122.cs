namespace Kilnheart;

public sealed class AI3122 : AI3022;
