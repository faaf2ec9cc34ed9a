namespace Kilnheart;

public sealed class AI2006 : AIBabyBase;
