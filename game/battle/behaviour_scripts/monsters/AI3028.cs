namespace Kilnheart;

/// <summary>The miner mole takes aim, shoots, and burrows away.</summary>
public sealed class AI3028 : AIGroundBase
{
    protected override void OnInit() =>
        Add(GetActionAttackSpecial(WeaponID), GetActionWaitRandom(1000, 1700), new AIMove1026(m_Entity, 4));
}
