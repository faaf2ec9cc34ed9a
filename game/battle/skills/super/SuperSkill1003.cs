namespace Kilnheart;

/// <summary>A spell on every monster of the room.</summary>
public sealed class SuperSkill1003 : SuperSkillBase
{
    const int SpellBuff = 1024;
    const int SpellEffect = 1101003;

    protected override void OnUseSkill()
    {
        foreach (
            var monster in GameLogic.Entities.GetRoundSelfEntities(m_Entity, float.MaxValue, sameteam: false).ToArray()
        )
        {
            GameLogic.SendBuff(monster, m_Entity, SpellBuff);
            monster.PlayEffect(SpellEffect);
        }
        GameNode.CameraShake(CameraShakeType.FirstDrop);
    }
}
