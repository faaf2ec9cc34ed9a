namespace Kilnheart;

/// <summary>One of a room's two portals: who steps into it comes out of the other.</summary>
public sealed class Goods1151 : GoodsBase
{
    const int TeleportEffect = 3200001;
    const float VanishSeconds = .4f;
    const float TravelSeconds = .5f;
    const float AppearSeconds = .5f;

    /// <summary>The hero arrives here, and is not sent back before stepping off.</summary>
    bool isExit;

    /// <summary>The hero on the way from here to the other portal.</summary>
    EntityHero? traveller;
    Tween? journey;

    protected override void OnHeroEnter(EntityHero hero)
    {
        if (isExit || traveller != null || FindOther() is not { } other)
            return;
        var exit = other.Node.Position;
        other.isExit = true;
        traveller = hero;
        GameLogic.PlayEffect(TeleportEffect, Node.Position);
        hero.ShowEntity(false);
        GameLogic.Release.Game.JoyEnable(false);
        journey = Tweens
            .Sequence(this)
            .Wait(VanishSeconds)
            .Call(() => hero.SetPosition(exit))
            .Wait(TravelSeconds)
            .Call(() => GameLogic.PlayEffect(TeleportEffect, exit))
            .Wait(AppearSeconds)
            .Call(Arrive);
    }

    protected override void OnHeroExit() => isExit = false;

    /// <summary>A room that ends during the journey must not leave the hero invisible.</summary>
    protected override void Disabled()
    {
        journey?.Kill();
        if (traveller.Exists() && traveller.Running)
            traveller.ShowEntity(true);
        traveller = null;
    }

    void Arrive()
    {
        if (traveller.Exists())
        {
            traveller.ShowEntity(true);
            GameLogic.Release.Game.JoyEnable(!traveller.GetIsDead());
        }
        traveller = null;
    }

    Goods1151? FindOther() => Node.Parent?.GetAllBelow<Goods1151>().Find(portal => portal != this);
}
