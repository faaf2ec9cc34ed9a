namespace Kilnheart;

public sealed class EventChest1Mediator() : MediatorBase("EventChest1UIPanel");

public sealed class EventChest1Example() : RunExample(WindowID.WindowID_EventChect1)
{
    protected override void Prepare(EntityHero hero) =>
        Facade.Instance.RegisterProxy(new EventChest1Proxy(["60102", "60101"]));
}

/// <summary>The wheel of the chest rooms: two prizes, a blow, and three bosses.</summary>
public sealed class EventChest1UICtrl() : WheelUICtrl(WindowID.WindowID_EventChect1)
{
    string[]? args;

    protected override bool HasOpeningSound => false;

    protected override List<TurnTableData>? DrawPrizes(EntityHero hero)
    {
        if (!WindowArguments.Take(nameof(EventChest1Proxy), nameof(EventChest1UICtrl), ref args))
            return null;
        if (args.Length != 2)
            SdkManager.Bugly_Report(nameof(EventChest1UICtrl), "OnOpen proxy.Data.Length != 2.");
        if (
            args is not [var first, var second, ..]
            || !int.TryParse(first, out int small)
            || !int.TryParse(second, out int large)
        )
        {
            SdkManager.Bugly_Report(nameof(EventChest1UICtrl), "OnOpen proxy.Data is not all int.");
            return null;
        }
        var boss = new TurnTableData(TurnTableType.Boss);
        return
        [
            boss,
            boss,
            boss,
            Prize(TurnTableType.BigEquip, large),
            Prize(TurnTableType.SmallEquip, small),
            new(TurnTableType.Hitted),
        ];
    }

    static TurnTableData Prize(TurnTableType size, int drop) =>
        TurnTableData.OfItems(size, [.. Tables.Drop_Drop.GetDropList(drop).Take(1)]);
}
