namespace Kilnheart;

/// <summary>The yeti strolls and throws. An elite fires bursts instead, and rests less.</summary>
public class AI3091 : AIScript
{
    const int EliteWeapon = 1097;

    protected override void OnInit() =>
        Add(
            OneOf(
                (15, Sequence(new AIMove1002(m_Entity, 600), GetActionWait(IsElite ? 200 : 400))),
                (15, IsElite ? GetActionAttackWait(EliteWeapon, 300, 400) : GetActionAttackWait(WeaponID, 400, 600))
            )
        );
}
