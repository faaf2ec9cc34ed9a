namespace Kilnheart;

/// <summary>The pawn makes four hops, and rests. An elite is hot to the touch.</summary>
public sealed class AI3104 : AIScript
{
    protected override void OnElite() => m_Entity.AddSkill(AI3079.HeatSkill);

    protected override void OnInit() => Add(Times(4, () => new AIMove1034(m_Entity)), GetActionWait(1000));
}
