namespace Kilnheart;

// Further words for scripts, most of them for bosses.
public abstract partial class AIBase
{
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

    protected ActionDelegate Play(string state, bool force = false) =>
        GetActionDelegate(() => m_Entity.m_AniCtrl.SendEvent(state, force));

    /// <summary>Steps during which the two halves of an attack play faster, or below 0 slower.</summary>
    protected ActionSequence Paced(float windUp, float followThrough, params ReadOnlySpan<ActionBase> steps) =>
        Sequence([ChangePace(windUp, followThrough), .. steps, ChangePace(-windUp, -followThrough)]);

    protected ActionDelegate ChangeClipSpeed(string state, float change) =>
        GetActionDelegate(() => m_Entity.mAniCtrlBase.UpdateAnimationSpeed(state, change));

    ActionDelegate ChangePace(float windUp, float followThrough) =>
        GetActionDelegate(() =>
        {
            m_Entity.mAniCtrlBase.UpdateAnimationSpeed(AnimationCtrlBase.AttackPrev, windUp);
            m_Entity.mAniCtrlBase.UpdateAnimationSpeed(AnimationCtrlBase.AttackEnd, followThrough);
        });
}
