namespace Kilnheart;

/// <summary>The blast of a fallen monster. Args: hit ratio.</summary>
public sealed class SkillAlone1023GoodCtrl : SkillAloneAttrGoodBase
{
    protected override void OnInit() => GameLogic.PlayEffect("Effect/skill/blast", Node.Position);

    protected override void TriggerEnter(EntityBase entity) =>
        GameLogic.SendHit_Skill(
            entity,
            -MathQel.CeilToInt(args[0] * m_Entity.m_EntityData.attribute.AttackValue.Value)
        );
}
