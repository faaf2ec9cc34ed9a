namespace Kilnheart;

/// <summary>The marksman fox takes aim, shoots, and stalks the hero. An elite leaps instead.</summary>
public sealed class AI3017 : AIScript
{
    protected override void OnInit() =>
        Add(
            GetActionAttackSpecial(WeaponID),
            GetActionWaitRandom(2000, 2500),
            GetActionRemoveAttack(),
            IsElite ? new AIMove1024(m_Entity, 4) : new AIMove1018(m_Entity, 500, 1500),
            GetActionWaitRandom(200, 400)
        );
}
