using Engine.Physics;

namespace Kilnheart;

/// <summary>A grate whose fire flares up again and again. Flying does not help against it.</summary>
public sealed class Goods1003 : GoodsBase
{
    const float PeriodSeconds = 4;
    const float FireSeconds = 2;

    public BoxCollider box = null!;

    /// <summary>Seconds since the last flare began.</summary>
    float currenttime;

    protected override void Enabled() => box.On = false;

    protected override void UpdateProcess()
    {
        currenttime += Updater.delta;
        if (currenttime >= PeriodSeconds)
        {
            currenttime -= PeriodSeconds;
            box.On = true;
            GameLogic.PlayEffect("Effect/Goods/Goods1003", Node.Position);
        }
        else if (currenttime >= FireSeconds)
            box.On = false;
    }

    protected override void OnHeroEnter(EntityHero hero) => GameLogic.SendHit_Trap(hero, -FixedTrapHit);
}
