namespace Kilnheart;

public sealed class AI3077 : AI3006;
