namespace Kilnheart;

public sealed class AI2011 : AIBabyBase;
