namespace Kilnheart;

public sealed class AI3039 : AI3027;
