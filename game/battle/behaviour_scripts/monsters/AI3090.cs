namespace Kilnheart;

/// <summary>The snowman strolls, and steps aside after each throw. An elite throws a heavier ball.</summary>
public sealed class AI3090 : AIScript
{
    const int EliteWeapon = 1092;

    protected override void OnInit()
    {
        var attack = IsElite
            ? Sequence(
                GetActionAttackWait(EliteWeapon, 200, 400),
                new AIMove1002(m_Entity, 400, 800),
                GetActionWait(200)
            )
            : Sequence(GetActionAttackWait(WeaponID, 200, 600), new AIMove1002(m_Entity, 400, 800), GetActionWait(400));
        Add(OneOf((10, Sequence(new AIMove1002(m_Entity, 600), GetActionWait(400))), (20, attack)));
    }
}
