namespace Kilnheart;

public sealed class AI2012 : AIBabyBase;
