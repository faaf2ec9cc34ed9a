namespace Kilnheart;

public sealed class AI2010 : AIBabyBase;
