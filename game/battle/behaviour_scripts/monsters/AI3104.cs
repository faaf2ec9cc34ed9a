namespace Kilnheart;

/// <summary>Makes four hops, and rests. An elite leaves fire behind.</summary>
public sealed class AI3104 : AIScript
{
    protected override void OnElite() => m_Entity.AddSkill(AI3079.FireTrailSkill);

    protected override void OnInit() => Add(Times(4, () => new AIMove1034(m_Entity)), GetActionWait(1000));
}
