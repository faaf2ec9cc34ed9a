namespace Kilnheart;

// TODO: each of these belongs to another owner, who deletes it here.

public sealed partial class AIHero : AIBase;

public sealed partial class AIHeroAttackControl : AttackControl;

public abstract partial class DropBase
{
    public void Init(Soldier_soldier row, long maxHP) { }

    public List<BattleDropData> GetDropDead() => [];

    public List<BattleDropData>? GetHittedList(long change) => null;
}

public sealed partial class DropDefault : DropBase;

public sealed partial class DropGold : DropBase;

public sealed partial class DropChallenge101 : DropBase;
