namespace Kilnheart;

/// <summary>Hot potato: whoever hits the actor catches fire.</summary>
public sealed class SkillAlone1057 : SkillAloneHittedBase
{
    const int RevengeBuff = 1022;

    protected override void OnHitted(EntityBase? source, long change)
    {
        if (source.IsAlive())
            GameLogic.SendBuff(source, m_Entity, RevengeBuff);
    }
}
