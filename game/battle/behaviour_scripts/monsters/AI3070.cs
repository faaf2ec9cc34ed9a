namespace Kilnheart;

public sealed class AI3070 : AI3069;
