namespace Kilnheart;

/// <summary>A block of ice that chills whoever touches it or shoots at it.</summary>
public sealed class SkillAlone1032GoodCtrl : SkillAloneAttrGoodBase
{
    const int FrostBuff = 1017;

    protected override void TriggerEnter(EntityBase entity) => GameLogic.SendBuff(entity, m_Entity, FrostBuff);
}
