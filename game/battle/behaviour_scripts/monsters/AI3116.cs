namespace Kilnheart;

public sealed class AI3116 : AIHangBase;
