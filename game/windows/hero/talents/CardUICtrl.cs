/*
 * Shows the talents as cards and sells random upgrades for gold. OnOpen builds the cells and fades
 * them in through the filling sequence. OnClickUpgrade draws, charges and applies the upgrade,
 * then Roll plays the marker and announces the result through CardLevelUpUICtrl. The roll field
 * tells whether that show is running, and EndRoll is the place that ends it and lifts the input
 * mask.
 */
namespace Kilnheart;

public sealed class CardModuleMediator() : MediatorBase("CardUIPanel");

/// <summary>
/// The talents. An upgrade is paid and applied at once; then a marker runs over the cards and stops on the one that
/// rose. No hero total reads talents, so only the developer's tools open this page.
/// </summary>
public sealed class CardUICtrl : MediatorCtrlBase
{
    const int MostCards = 16;
    const float FillSeconds = .02f;
    const int SpeedDownCount = 20;
    const int FastSteps = 12;
    const float StepSeconds = .07f;
    const float SlowingSeconds = .2f;
    const int SlowingCurve = 100022;
    const int Flips = 6;
    const float FlipSeconds = .2f;
    const float RestSeconds = .5f;

    public Node cardparent = null!;
    public Node randomobj = null!;
    public ButtonCtrl Button_BG = null!;
    public ButtonCtrl Button_Close = null!;
    public CardInfoCtrl mInfoCtrl = null!;
    public CardUpgradeCtrl mUpgradeCtrl = null!;

    List<CardOneCtrl> mCardList = [];
    Tween? filling;

    /// <summary>While it is there, it holds the input mask.</summary>
    Tween? roll;

    static LocalSave Save => LocalSave.Instance;

    public override void OnInit()
    {
        Button_Close.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_Card);
        Button_BG.onClick = () => mInfoCtrl.Show(false);
        mUpgradeCtrl.Button_Upgrade.onClick = OnClickUpgrade;
    }

    public override void OnOpen()
    {
        WindowUI.ShowCurrency(WindowID.WindowID_Currency);
        GameLogic.Hold.Guide.mCard.GoNext(1, mUpgradeCtrl.Button_Upgrade.Node);
        mInfoCtrl.Show(false);
        randomobj.Active = false;

        // Ordered by ID so that each card keeps its place; cards after the sixteenth get no cell.
        var cards = Save.GetCardsList().OrderBy(static card => card.CardID).Take(MostCards).ToList();
        mCardList = cardparent.Fill<CardOneCtrl>("UIPanel/CardUI/CardOne", cards.Count);
        filling = Tweens.Sequence(this);
        foreach (var (index, cell) in mCardList.Index())
        {
            cell.InitCard(cards[index]);
            cell.button.onClick = () => mInfoCtrl.Init(cell);
            cell.mCanvas.Opacity = 0;
            // The cells appear in turn, .02 seconds apart, so sixteen take about a third of a
            // second.
            filling.Call(() => cell.mCanvas.Opacity = 1).Wait(FillSeconds);
        }
    }

    public override void OnClose()
    {
        filling?.Kill();
        // Closing in the middle of a roll must lift the input mask too. The upgrade itself is
        // already in the save.
        EndRoll();
        WindowUI.CloseCurrency();
    }

    public override void OnHandleNotification(INotification notification)
    {
        if (notification.Name == NotifyConst.PUB_UI_UPDATE_CURRENCY)
            mUpgradeCtrl.UpdateUpgrade();
    }

    public override void OnLanguageChange()
    {
        mCardList.ForEach(static card => card.UpdateUI());
        mUpgradeCtrl.UpdateUpgrade();
    }

    void OnClickUpgrade()
    {
        mInfoCtrl.Show(false);
        // A second click is ignored while the cells still appear or the marker runs, so one roll
        // can't replace another.
        if (filling is { Ended: false } || roll != null)
            return;
        int price = Save.Card_GetRandomGold();
        if (Save.GetGold() < price)
        {
            // The shop is asked for just the missing gold, and its callback goes through the whole
            // click again, with price and gold read anew.
            WindowUI.ShowGoldBuy(CoinExchangeSource.ETALENT, price - Save.GetGold(), OnGoldBuyCallback);
            return;
        }
        // Drawn before anything is paid: if no talent can be drawn, no gold is taken.
        if (Save.Card_GetRandomOnly() is not { } drawn)
            return;
        GameLogic.Hold.Guide.mCard.CurrentOver(1);
        Save.SaveExtra.GetTransID();
        Save.Modify_Gold(-price, updateui: true);
        var card = Save.Card_ReceiveCard(drawn);
        Save.GetCardSucceed();
        SdkManager.send_event_talent("UPGRADE", card.CardID, Save.Card_GetRandomCount(), price);
        Roll(card);
    }

    void OnGoldBuyCallback(int diamonds) => OnClickUpgrade();

    void Roll(LocalSave.CardOne card)
    {
        var curve = LocalModelManager.Instance.Curve_curve.GetCurve(SlowingCurve);
        var winner = mCardList[GetCardIndex(card)];
        WindowUI.ShowMask(true);
        roll = Tweens.Sequence(this);
        int last = -1;
        for (int step = 0; step < SpeedDownCount; step++)
        {
            last = DrawOtherThan(last);
            var cell = mCardList[last];
            // The first 12 steps last .07 seconds each. Steps 12 to 19 read the curve from 0 to
            // .875 and add up to .2 seconds times its value; negative values count as 0.
            float slowing = step < FastSteps ? 0 : curve.At((step - FastSteps) / (float)(SpeedDownCount - FastSteps));
            roll.Call(() => Mark(cell)).Wait(StepSeconds + SlowingSeconds * Math.Max(0, slowing));
        }
        roll.Call(() => Mark(winner));
        // Mark has left the marker visible, and an even number of flips leaves it visible again
        // for the rest.
        for (int flip = 0; flip < Flips; flip++)
            roll.Wait(FlipSeconds).Call(() => randomobj.Active = !randomobj.Active);
        roll.Wait(RestSeconds)
            .Call(() =>
            {
                // The cell keeps its old look until here, so that the marker and not the card
                // tells the result.
                winner.UpdateUI();
                CardLevelUpUICtrl.Announce(card, mUpgradeCtrl.UpdateUpgrade);
                EndRoll();
            });
    }

    /// <summary>
    /// Does nothing without a roll, so the last step of the sequence and OnClose may both call it
    /// and the mask is lifted once per roll.
    /// </summary>
    void EndRoll()
    {
        if (roll == null)
            return;
        roll.Kill();
        roll = null;
        randomobj.Active = false;
        WindowUI.ShowMask(false);
    }

    void Mark(CardOneCtrl cell)
    {
        randomobj.Active = true;
        randomobj.Position = cell.Image_Quality.Node.Position;
        SoundUIType.eTick.Play();
    }

    int DrawOtherThan(int last)
    {
        // The first draw has no card to avoid, and a single card leaves no other to choose.
        if (last < 0 || mCardList.Count < 2)
            return GameLogic.Random(0, mCardList.Count);
        // Moves on by at least 1 and less than a full round, so the marker doesn't stay put: with
        // 16 cards, from 14 by 5 leads to 19 % 16 = 3.
        return (last + GameLogic.Random(1, mCardList.Count)) % mCardList.Count;
    }

    int GetCardIndex(LocalSave.CardOne card)
    {
        int index = mCardList.FindIndex(cell => cell.carddata.CardID == card.CardID);
        // A card without a cell is reported, and the marker stops on the first cell instead.
        if (index < 0)
            SdkManager.Bugly_Report(nameof(CardUICtrl), $"GetCardIndex[{card.CardID}] is not found.");
        return Math.Max(0, index);
    }
}
