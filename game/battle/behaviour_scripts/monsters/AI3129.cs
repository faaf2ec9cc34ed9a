namespace Kilnheart;

public sealed class AI3129 : AI3010;
