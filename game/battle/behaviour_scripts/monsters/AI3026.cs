namespace Kilnheart;

/// <summary>The cannon snail takes aim, shoots, and creeps toward the hero.</summary>
public sealed class AI3026 : AIScript
{
    protected override void OnInit() =>
        Add(
            GetActionAttackSpecial(WeaponID),
            GetActionWaitRandom(1700, 3300),
            GetActionRemoveAttack(),
            new AIMove1018(m_Entity, 700, 1700),
            GetActionWaitRandom(200, 400)
        );
}
