/*
 * Keeps the list of AI3081 for a plain monster, and builds a separate one for an elite, which
 * OnElite also speeds up.
 */
namespace Kilnheart;

/// <summary>Sir Cockerel shoots, and stalks the hero. An elite runs twice as fast, and also lunges.</summary>
public sealed class AI3085 : AI3081
{
    const int LungeWeapon = 1091;
    const int EliteSpeedBonus = 10000;

    protected override void OnElite()
    {
        m_Entity.m_EntityData.ExcuteAttributes("MoveSpeed%", EliteSpeedBonus);
        m_Entity.mAniCtrlBase.UpdateAnimationSpeed(AnimationCtrlBase.Run, .5f);
    }

    protected override void OnInit()
    {
        // The early return matters: without it a plain monster would get the elite's actions on
        // top of the inherited ones.
        if (!IsElite)
        {
            base.OnInit();
            return;
        }
        var lunge = Paced(windUp: -.5f, followThrough: -.2f, GetActionAttack(LungeWeapon));
        // Lunge and shot weigh 10 each, so either is equally likely.
        Add(
            OneOf((10, lunge), (10, GetActionAttack(WeaponID))),
            GetActionWaitRandom(200, 400),
            new AIMove1018(m_Entity, 250, 750),
            GetActionWaitRandom(200, 400)
        );
    }
}
