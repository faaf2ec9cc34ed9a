namespace Kilnheart;

/// <summary>Spikes. They hit a hero who stands on them once a second, and wear down a circling shield.</summary>
public sealed class Goods1004 : GoodsBase
{
    const float HitEverySeconds = 1;

    double trapTime = double.NegativeInfinity;

    /// <summary>In every frame in which something stands on them.</summary>
    public override void ChildTriggerEnter(Node other)
    {
        if (IsHero(other, out var hero))
            Prick(hero);
        else if (other.Get<SkillAlone1090Ctrl>() is { } shield && hero?.m_EntityData.GetCanTrapHit() == true)
            shield.ReduceShiledHpNum(RoomTrapHit);
    }

    void Prick(EntityHero hero)
    {
        if (hero.GetFlying() || hero.GetIsDead() || !hero.m_EntityData.GetCanTrapHit())
            return;
        if (Clock.Since(trapTime) <= HitEverySeconds)
            return;
        trapTime = Updater.AliveTime;
        GameLogic.SendHit_Trap(hero, -RoomTrapHit);
    }
}
