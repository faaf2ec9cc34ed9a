namespace Kilnheart;

/// <summary>Two spinning arms. Flying does not help against them.</summary>
public sealed class Goods1005 : GoodsBase
{
    const float DegreesPerStep = 2;

    /// <summary>Carries the trigger, whose contacts come up to this component.</summary>
    public Node Arms = null!;

    float heading;

    protected override void UpdateProcess()
    {
        heading = (heading + DegreesPerStep) % 360;
        Arms.LocalAngles = new(0, heading, 0);
    }

    protected override void OnHeroEnter(EntityHero hero) => GameLogic.SendHit_Trap(hero, -FixedTrapHit);
}
