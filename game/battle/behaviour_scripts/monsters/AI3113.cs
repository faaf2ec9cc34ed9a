namespace Kilnheart;

public sealed class AI3113 : AI3032;
