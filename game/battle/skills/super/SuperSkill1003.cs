namespace Kilnheart;

/// <summary>A spell on every monster of the room.</summary>
public sealed class SuperSkill1003 : SuperSkillBase
{
    const int SpellBuff = 1024;
    const int SpellEffect = 1101003;

    protected override void OnUseSkill()
    {
        AllEntitiesAddBuff(SpellBuff);
        GameNode.CameraShake(CameraShakeType.FirstDrop);
    }

    void AllEntitiesAddBuff(int buffId)
    {
        var opponents = GameLogic.Entities.GetRoundSelfEntities(m_Entity, float.MaxValue, sameteam: false);
        foreach (var monster in opponents.ToArray())
        {
            GameLogic.SendBuff(monster, m_Entity, buffId);
            monster.PlayEffect(SpellEffect);
        }
    }
}
