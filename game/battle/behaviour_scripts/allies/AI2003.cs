namespace Kilnheart;

public sealed class AI2003 : AIBabyBase;
