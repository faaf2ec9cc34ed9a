namespace Kilnheart;

public sealed class AI2009 : AIBabyBase;
