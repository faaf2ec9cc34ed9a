/*
 * Lays out a list of rewards in a grid and lets the player close it once they have been shown.
 * OnOpen takes the list from the window arguments, sizes the view and the columns, and passes the
 * list to the RewardGrid. Nothing is granted here, so callers must do that themselves.
 * RewardSimpleExample opens the window with a long mixed list.
 */
using Engine.Interface;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

public sealed class RewardSimpleMediator() : MediatorBase("RewardSimpleUIPanel");

/// <summary>Shows rewards that were granted already, four in a row. Many of them scroll.</summary>
public sealed class RewardSimpleUICtrl : MediatorCtrlBase
{
    const int LineCount = 4;
    const int MostRowsInView = 3;
    const float OneHeight = 140;

    public Label Text_Title = null!;
    public RewardGrid itemparent = null!;
    public Node List = null!;
    public TapToCloseCtrl mTapCloseCtrl = null!;

    RewardSimpleProxy.Transfer? mTransfer;

    public override void OnInit() =>
        mTapCloseCtrl.OnClose = static () => WindowUI.CloseWindow(WindowID.WindowID_RewardSimple);

    public override void OnOpen()
    {
        // Without arguments there is nothing to show, so the window closes before mTransfer is
        // read.
        if (!WindowArguments.Take("RewardSimpleProxy", nameof(RewardSimpleUICtrl), ref mTransfer))
        {
            WindowUI.CloseWindow(WindowID.WindowID_RewardSimple);
            return;
        }
        var rewards = mTransfer.list;
        int count = rewards.Count;
        // The integer division rounds up: 5 rewards give 2 rows, a height of 280. With 20 the 5
        // rows are cut to 3.5, a height of 490, and the rest is reached by scrolling.
        float rows = Math.Min((count + LineCount - 1) / LineCount, MostRowsInView + .5f);
        List.Rect!.Height = rows * OneHeight;
        itemparent.Node.Rect!.Place = Vector2.Zero;
        // Fewer than four rewards get just as many columns, and an empty list still gets one.
        itemparent.Get<Grid>()!.Count = Math.Clamp(count, 1, LineCount);
        // Hidden before the grid starts, because the grid's callback is what brings it back.
        mTapCloseCtrl.Show(false);
        itemparent.Show(rewards, () => mTapCloseCtrl.Show(true));
        SoundUIType.eChestOpens.Play();
    }

    public override void OnLanguageChange() => Text_Title.Text = Say("rewardsimple_title");
}

/// <summary>What twelve hours at home bring.</summary>
public sealed class RewardSimpleExample : WindowExample
{
    public override void Open()
    {
        var tables = LocalModelManager.Instance;
        WindowUI.ShowRewardSimple([
            new(PropType.eCurrency, (int)CurrencyType.Gold, 1240),
            new(PropType.eCurrency, (int)CurrencyType.Diamond, 30),
            new(PropType.eCamp, 2, 6),
            new(PropType.eCamp, tables.TreasureCurrency_TreasureCurrencyModel.GetBeanKeyList()[0], 3),
            .. tables
                .Equip_equip.GetAllBeans()
                .Where(static row => row.Quality == 5)
                .Take(12)
                .Select(static row => new DropData(PropType.eEquip, row.Id, 1)),
            .. tables.Gem_gem.GetBeanKeyList().Take(6).Select(static gem => new DropData(PropType.eGem, gem, 2)),
        ]);
    }
}
