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
    float followSecondsLeft;

    /// <summary>Seconds from the start to the wind-up.</summary>
    protected virtual (float Min, float Max) LineTime => (1, 1);
    protected virtual (int Count, float DegreesApart) Lines => (1, 0);
    protected virtual int ReboundCount => 0;
    protected virtual bool ThroughWall => false;

    public override void UnInstall()
    {
        base.UnInstall();
        Updater.RemoveUpdate(nameof(EntityAttack1007), UpdateProcess);
        mRedLinesCtrl.DeInit();
        EndAim();
    }

    protected override void OnInit()
    {
        bEnd = false;
        aiming = true;
        followSecondsLeft = FollowSeconds;
        m_Entity.ChangeWeapon(AttackID);
        mRedLinesCtrl.Init(m_Entity, ThroughWall, ReboundCount, Lines.Count, Lines.DegreesApart);
        float aimSeconds = GameLogic.Random(LineTime.Min, LineTime.Max);
        m_Entity.mAniCtrlBase.PlayWindUp(ReadyClip, aimSeconds);
        Updater.AddUpdate(nameof(EntityAttack1007), UpdateProcess);
        action.Init(m_Entity);
        action.AddActionWaitDelegate(aimSeconds, AttackEnd);
    }

    /// <summary>The lines follow the target, then stand still and dim, and go when the shot leaves.</summary>
    void UpdateProcess(float delta)
    {
        if (!aiming)
        {
            if (!m_Entity.mAniCtrlBase.IsCurrentState(AnimationCtrlBase.AttackPrev))
                UnInstall();
            return;
        }
        bool followed = followSecondsLeft > 0;
        followSecondsLeft -= delta;
        if (followSecondsLeft > 0)
        {
            UpdateAttackAngle();
            m_Entity.m_AttackCtrl.RotateHero(m_AttackData.angle);
            mRedLinesCtrl.Update();
        }
        else if (followed)
            mRedLinesCtrl.Dim();
    }

    void AttackEnd()
    {
        bEnd = true;
        EndAim();
        mRedLinesCtrl.Dim();
        PressAndRelease();
    }

    void EndAim()
    {
        if (!aiming)
            return;
        aiming = false;
        action.DeInit();
        // The pose would swallow the wind-up.
        if (m_Entity.mAniCtrlBase.IsCurrentState(AnimationCtrlBase.Skill))
            m_Entity.m_AniCtrl.SendEvent(AnimationCtrlBase.Idle, force: true);
    }
}

/// <summary>The cannon snail's aimed shot, whose line shows two rebounds.</summary>
public sealed class EntityAttack1013 : EntityAttack1007
{
    protected override int ReboundCount => 2;
}

/// <summary>The knight aims in three directions.</summary>
public sealed class EntityAttack1078 : EntityAttack1007
{
    protected override (float Min, float Max) LineTime => (.8f, .8f);
    protected override (int Count, float DegreesApart) Lines => (3, 60);
}

/// <summary>The miner mole and the candle apprentice aim through walls.</summary>
public class EntityAttack1086 : EntityAttack1007
{
    protected override bool ThroughWall => true;
}

/// <summary>The hooded helper aims through walls too.</summary>
public sealed class EntityAttack1010821 : EntityAttack1086;

/// <summary>Admiral Walrus aims briefly, and shows two rebounds.</summary>
public class EntityAttack5012 : EntityAttack1007
{
    protected override (float Min, float Max) LineTime => (.2f, .5f);
    protected override int ReboundCount => 2;
}

/// <summary>Admiral Walrus aims three shots at once.</summary>
public sealed class EntityAttack5013 : EntityAttack5012
{
    protected override (int Count, float DegreesApart) Lines => (3, 45);
    protected override int ReboundCount => 1;
}

/// <summary>Admiral Walrus aims like this for another volley.</summary>
public sealed class EntityAttack5014 : EntityAttack5012;
