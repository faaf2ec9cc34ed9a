namespace Kilnheart;

public sealed class AI2001 : AIBabyBase;
