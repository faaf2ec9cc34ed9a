namespace Kilnheart;

/// <summary>The Maestro fires one of two volleys twice, and then his heavy one.</summary>
public sealed class AI5040 : AIBossBase
{
    const int HeavyWeapon = 5111;
    const int PassesAHeavy = 3;

    readonly WeightRandomCount patterns = new(2, 2);
    int passes;

    protected override void OnInit()
    {
        bool isHeavy = ++passes % PassesAHeavy == 0;
        Add(GetActionAttackWait(isHeavy ? HeavyWeapon : 5112 + patterns.GetRandom(), 500, 1200));
    }
}
