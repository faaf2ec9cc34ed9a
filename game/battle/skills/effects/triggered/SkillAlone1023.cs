/*
 * Kills queue their blasts on one shared time, lastBlastTime, and each blast registers an object
 * that goes back at the next door.
 */
namespace Kilnheart;

/// <summary>Confetti: fallen monsters burst, one after the other. Args: hit ratio.</summary>
public sealed class SkillAlone1023 : SkillAloneKillBase
{
    const float SecondsApart = .1f;

    float hitratio;
    double lastBlastTime;

    protected override void OnInstall()
    {
        hitratio = FloatArg(0);
        base.OnInstall();
    }

    protected override void DeadAction(EntityBase dead)
    {
        // Three kills at 10 s, with none pending, blast at 10.1, 10.2 and 10.3.
        lastBlastTime = Math.Max(lastBlastTime, Updater.AliveTime) + SecondsApart;
        After((float)(lastBlastTime - Updater.AliveTime), () => Blast(dead.position));
    }

    void Blast(Vector3 position) =>
        SkillAloneAttrGoodBase.Add(m_Entity, Place(position), bGotoRoomDeInit: true, hitratio);
}
