namespace Kilnheart;

/// <summary>A circling sword. Args: hit ratio, and a buff or 0.</summary>
public sealed class SkillAlone1073Ctrl : SkillAloneAttrGoodBase
{
    protected override void TriggerEnter(EntityBase entity)
    {
        AttackByArg(entity);
        if (args[1] != 0)
            GameLogic.SendBuff(entity, m_Entity, (int)args[1]);
    }
}
