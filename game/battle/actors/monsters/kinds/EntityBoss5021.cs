/*
 * Clears the Hitted animation once base.StartInit has run.
 */
namespace Kilnheart;

/// <summary>The Lobster Emperor never flinches.</summary>
public sealed class EntityBoss5021 : EntityBossBase
{
    protected override void StartInit()
    {
        base.StartInit();
        m_AniCtrl.ClearString(AnimationCtrlBase.Hitted);
    }

    /// <summary>
    /// Without mAniCtrlBase, null != true holds, so the answer is true.
    /// </summary>
    protected override bool GetCanPositionBy() => mAniCtrlBase?.GetPlayHittedCallback() != true;
}
