namespace Kilnheart;

/// <summary>The aimed attack: warning lines follow the target for a while, and the shot goes where they last pointed.</summary>
public class EntityAttack1007 : EntityAttackBase
{
    const float FollowSeconds = .65f;
    const string ReadyClip = "AttackPrevReady";

    readonly RedLinesCtrl mRedLinesCtrl = new();

    /// <summary>Brings the shot, which a stun thus puts off.</summary>
    readonly ActionBattle action = new();
    bool aiming;
    string skillClip = "";
    float followSecondsLeft;

    /// <summary>Seconds from the start to the wind-up.</summary>
    protected virtual (float Min, float Max) LineTime => (1, 1);
    protected virtual (int Count, float DegreesApart) Lines => (1, 0);
    protected virtual int ReboundCount => 0;
    protected virtual bool ThroughWall => false;

    public override void UnInstall()
    {
        base.UnInstall();
        if (!aiming)
            return;
        aiming = false;
        action.DeInit();
        Updater.RemoveUpdate(nameof(EntityAttack1007), UpdateProcess);
        mRedLinesCtrl.DeInit();
        m_Entity.m_AniCtrl.SetString(AnimationCtrlBase.Skill, skillClip);
        // The pose would swallow the wind-up.
        if (m_Entity.mAniCtrlBase.IsCurrentState(AnimationCtrlBase.Skill))
            m_Entity.m_AniCtrl.SendEvent(AnimationCtrlBase.Idle, force: true);
    }

    protected override void OnInit()
    {
        bEnd = false;
        aiming = true;
        followSecondsLeft = FollowSeconds;
        m_Entity.ChangeWeapon(AttackID);
        mRedLinesCtrl.Init(m_Entity, ThroughWall, ReboundCount, Lines.Count, Lines.DegreesApart);
        float aimSeconds = GameLogic.Random(LineTime.Min, LineTime.Max);
        HoldPose(aimSeconds);
        Updater.AddUpdate(nameof(EntityAttack1007), UpdateProcess);
        action.Init(m_Entity);
        action.AddActionWaitDelegate(aimSeconds, AttackEnd);
    }

    /// <summary>A clip that is shorter than the aim is drawn out. A state reads its speed only as it starts.</summary>
    void HoldPose(float aimSeconds)
    {
        const string Skill = AnimationCtrlBase.Skill;
        var animation = m_Entity.mAniCtrlBase;
        skillClip = animation.GetAnimationValue(Skill);
        animation.SetAnimationValue(Skill, ReadyClip);
        float slowing = Math.Min(0, animation.GetAnimationTime(Skill) / aimSeconds - 1);
        animation.UpdateAnimationSpeed(Skill, slowing);
        animation.SendEvent(Skill);
        animation.UpdateAnimationSpeed(Skill, -slowing);
    }

    void UpdateProcess(float delta)
    {
        if (!aiming)
            return;
        followSecondsLeft -= delta;
        if (followSecondsLeft > 0)
        {
            UpdateAttackAngle();
            m_Entity.m_AttackCtrl.RotateHero(m_AttackData.angle);
            mRedLinesCtrl.Update();
        }
        else
            mRedLinesCtrl.DeInit();
    }

    void AttackEnd()
    {
        bEnd = true;
        UnInstall();
        PressAndRelease();
    }
}

public sealed class EntityAttack1013 : EntityAttack1007
{
    protected override int ReboundCount => 2;
}

public sealed class EntityAttack1078 : EntityAttack1007
{
    protected override (float Min, float Max) LineTime => (.8f, .8f);
    protected override (int Count, float DegreesApart) Lines => (3, 60);
}

public class EntityAttack1086 : EntityAttack1007
{
    protected override bool ThroughWall => true;
}

public sealed class EntityAttack1010821 : EntityAttack1086;

public class EntityAttack5012 : EntityAttack1007
{
    protected override (float Min, float Max) LineTime => (.2f, .5f);
    protected override int ReboundCount => 2;
}

public sealed class EntityAttack5013 : EntityAttack5012
{
    protected override (int Count, float DegreesApart) Lines => (3, 45);
    protected override int ReboundCount => 1;
}

public sealed class EntityAttack5014 : EntityAttack5012;
