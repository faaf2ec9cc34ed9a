/*
 * Entering on foot raises a flag, leaving drops it, and UpdateProcess sends the buff at intervals
 * while it is up.
 */
namespace Kilnheart;

/// <summary>Ground that slows a walking hero for as long as it stands on it.</summary>
public sealed class Goods1002 : GoodsBase
{
    const int SlowBuff = 1020;
    const float BuffEverySeconds = .1f;

    bool bStartTrap;
    double trapTime;

    protected override void OnHeroEnter(EntityHero hero)
    {
        if (hero.GetFlying())
            return;
        // Time since minus infinity is infinite, so the next update sends the buff without waiting
        // out the interval.
        trapTime = float.NegativeInfinity;
        bStartTrap = true;
    }

    protected override void OnHeroExit() => bStartTrap = false;

    protected override void UpdateProcess()
    {
        if (!bStartTrap || GameLogic.Self is not { } hero || hero.GetIsDead())
            return;
        if (Clock.Since(trapTime) <= BuffEverySeconds)
            return;
        trapTime = Updater.AliveTime;
        GameLogic.SendBuff(hero, source: null, SlowBuff);
    }
}
