namespace Kilnheart;

// Further words for scripts, most of them for bosses.
public abstract partial class AIBase
{
    /// <summary>Long enough to be seen: "./kiln sweep warnings" asks for 0.4 s.</summary>
    const int WindUpMs = 450;

    ThunderContinueMgr.ThunderContinueReceive? thunder;

    /// <summary>
    /// Lets thunder strike spots all over the room, so many seconds after one another. What is left of the last series is
    /// called off.
    /// </summary>
    protected void CallThunder(int bulletId, int strikes, float secondsApart, float markScale = 1)
    {
        thunder?.Deinit();
        thunder = ThunderContinueMgr.GetThunderContinue(
            new()
            {
                entity = m_Entity,
                bulletid = bulletId,
                count = strikes,
                delay = secondsApart,
                prev_scale = markScale,
            }
        );
    }

    /// <summary>For dashes, and for shots that no weapon fires.</summary>
    protected ActionBase GetActionWindUp() => new ActionWindUp(this);

    /// <summary>Waits, and fires without a weapon at the end of a wind-up that is part of the wait.</summary>
    protected ActionSequence GetActionWaitShot(int time, Action shoot) =>
        Sequence(GetActionWait(Math.Max(0, time - WindUpMs)), GetActionWindUp(), GetActionDelegate(shoot));

    /// <summary>Fires without a weapon every so many seconds, each time after a wind-up.</summary>
    protected void ShootEvery(float seconds, Action shoot)
    {
        const float WindUpSeconds = WindUpMs / 1000f;
        bool announced = false;
        mSeqPool.Get().Wait(seconds - WindUpSeconds).Call(Announce).Wait(WindUpSeconds).Call(ShootIfAnnounced).Repeat();

        void Announce()
        {
            announced = !m_Entity.m_EntityData.IsDizzy();
            if (announced)
                ShowWindUp();
        }

        void ShootIfAnnounced()
        {
            if (announced && !m_Entity.m_EntityData.IsDizzy())
                shoot();
        }
    }

    protected ActionDelegate Play(string state, bool force = false) =>
        GetActionDelegate(() => m_Entity.m_AniCtrl.SendEvent(state, force));

    /// <summary>Steps during which the two halves of an attack play faster, or below 0 slower.</summary>
    protected ActionSequence Paced(float windUp, float followThrough, params ReadOnlySpan<ActionBase> steps) =>
        Sequence([ChangePace(windUp, followThrough), .. steps, ChangePace(-windUp, -followThrough)]);

    protected ActionDelegate ChangeClipSpeed(string state, float change) =>
        GetActionDelegate(() => m_Entity.mAniCtrlBase.UpdateAnimationSpeed(state, change));

    void ShowWindUp() => m_Entity.mAniCtrlBase.PlayWindUp(AnimationCtrlBase.AttackPrev, WindUpMs / 1000f);

    ActionDelegate ChangePace(float windUp, float followThrough) =>
        GetActionDelegate(() =>
        {
            m_Entity.mAniCtrlBase.UpdateAnimationSpeed(AnimationCtrlBase.AttackPrev, windUp);
            m_Entity.mAniCtrlBase.UpdateAnimationSpeed(AnimationCtrlBase.AttackEnd, followThrough);
        });

    /// <summary>A stun in the middle hides it, and so it begins anew afterwards.</summary>
    sealed class ActionWindUp(AIBase script) : ActionBase
    {
        double startTime;
        double lastTick;

        protected override void OnInit() => Begin();

        protected override void OnUpdate()
        {
            bool wasStunned = Updater.AliveTime - lastTick > 2 * Updater.delta;
            lastTick = Updater.AliveTime;
            if (wasStunned)
                Begin();
            else if (Clock.HasPassed(WindUpMs / 1000f, startTime, Updater.AliveTime))
                End();
        }

        void Begin()
        {
            startTime = lastTick = Updater.AliveTime;
            script.ShowWindUp();
        }
    }
}
