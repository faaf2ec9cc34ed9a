namespace Kilnheart;

public sealed class AI3109 : AI3005;
