namespace Kilnheart;

public sealed class AI3120 : AI3007;
