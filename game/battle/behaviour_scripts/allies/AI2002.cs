namespace Kilnheart;

public sealed class AI2002 : AIBabyBase;
