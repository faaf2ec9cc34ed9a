namespace Kilnheart;

public sealed class AI3115 : AIHangBase;
