namespace Kilnheart;

public sealed class AI3117 : AIHangBase;
