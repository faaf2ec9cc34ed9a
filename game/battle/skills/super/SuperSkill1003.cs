/*
 * Once the wind-up of SuperSpellBase is over, sends a buff to the entities that aren't on the
 * hero's team and plays an effect on each.
 */
namespace Kilnheart;

/// <summary>A spell on every monster of the room.</summary>
public sealed class SuperSkill1003 : SuperSpellBase
{
    const int SpellBuff = 1024;
    const int SpellEffect = 1101003;

    protected override int FlashEffect => 1101006;
    protected override int FlashSound => 5000017;
    protected override CameraShakeType Shake => CameraShakeType.FirstDrop;

    protected override void Cast()
    {
        // The radius is unbounded, so distance rules nobody out.
        var opponents = GameLogic.Entities.GetRoundSelfEntities(m_Entity, float.MaxValue, sameteam: false);
        // A copy, so that the loop doesn't walk a list that a buff might change.
        foreach (var monster in opponents.ToArray())
        {
            GameLogic.SendBuff(monster, m_Entity, SpellBuff);
            monster.PlayEffect(SpellEffect);
        }
    }
}
