namespace Kilnheart;

public sealed class AI3111 : AI3095;
