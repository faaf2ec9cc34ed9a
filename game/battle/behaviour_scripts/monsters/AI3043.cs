namespace Kilnheart;

/// <summary>The rook makes four hops, and fires where it faces. An elite is hot to the touch.</summary>
public class AI3043 : AIScript
{
    protected override void OnElite() => m_Entity.AddSkill(AI3079.HeatSkill);

    protected override void OnInit() =>
        Add(
            Times(4, () => new AIMove1034(m_Entity)),
            GetActionWait(500),
            GetActionAttackSpecial(WeaponID, rotate: false)
        );
}
