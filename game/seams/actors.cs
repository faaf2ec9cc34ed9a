namespace Kilnheart;

// TODO: each of these belongs to another owner, who deletes it here.

public sealed partial class AIHero : AIBase;

public sealed partial class AIHeroAttackControl : AttackControl;
