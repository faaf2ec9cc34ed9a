namespace Kilnheart;

/// <summary>The window of a room event. Play stands while it is open, and the room hears when it has closed.</summary>
public abstract class EventUICtrl(WindowID window) : MediatorCtrlBase
{
    bool showsCurrency;

    protected static LocalSave Save => LocalSave.Instance;
    protected static LocalModelManager Tables => LocalModelManager.Instance;

    /// <summary>The name under which the run's record keeps the offer.</summary>
    protected string OfferName => $"{GameLogic.BattleData.Room} {window}";

    /// <summary>False once it has closed: whatever was waiting for gold or a video then comes too late.</summary>
    protected bool IsOpen { get; private set; }

    /// <summary>What the room is told when the window closes.</summary>
    protected virtual object? Outcome => null;

    protected virtual bool HasOpeningSound => true;

    public sealed override void OnOpen()
    {
        IsOpen = true;
        bool isOffered =
            GameLogic.Self is { } hero && Chance.Replay(Save.BattleIn_GetSeedOf(OfferName), () => Begin(hero));
        if (!isOffered)
            Leave();
        else if (HasOpeningSound)
            SoundUIType.eWonder.Play();
    }

    public sealed override void OnClose()
    {
        IsOpen = false;
        Tweens.Kill(this);
        if (showsCurrency)
            WindowUI.CloseCurrency();
        showsCurrency = false;
        Answer();
        GameLogic.Room?.EventClose(new() { windowid = window, data = Outcome });
        End();
    }

    public override void OnLanguageChange() { }

    /// <summary>Makes the offer. False, when there is none, closes the window at once.</summary>
    protected abstract bool Begin(EntityHero hero);

    protected virtual void End() { }

    /// <summary>The offer is used up. Until then the game can be closed, and the same offer comes back.</summary>
    protected virtual void Answer()
    {
        GameLogic.Map.AnswerEvent(window);
        Save.BattleIn_EndOffer(OfferName);
    }

    protected void Leave()
    {
        if (IsOpen)
            WindowUI.CloseWindow(window);
    }

    /// <summary>Until the window closes.</summary>
    protected void ShowCurrency()
    {
        showsCurrency = true;
        WindowUI.ShowCurrency(WindowID.WindowID_Currency);
    }

    /// <summary>Takes a price from the save. Who lacks gold is offered some, and the purchase is then tried again.</summary>
    protected bool TryPay(CurrencyType currency, int price, CoinExchangeSource source, Action retry)
    {
        if (!CanPay(currency, price, source, retry))
            return false;
        Pay(currency, price);
        return true;
    }

    /// <summary>Tells the player when the save lacks the price.</summary>
    protected bool CanPay(CurrencyType currency, int price, CoinExchangeSource source, Action retry)
    {
        if (!IsOpen)
            return false;
        bool inGold = currency == CurrencyType.Gold;
        long missing = price - (inGold ? Save.GetGold() : Save.GetDiamond());
        if (missing > 0 && inGold)
            WindowUI.ShowGoldBuy(source, missing, _ => retry());
        else if (missing > 0)
            TipsUIManager.Instance.Show(ETips.Tips_DiamondNotEnough);
        return missing <= 0;
    }

    protected static void Pay(CurrencyType currency, int price)
    {
        if (currency == CurrencyType.Gold)
            Save.Modify_Gold(-price, updateui: true);
        else
            Save.Modify_Diamond(-price, updateui: true);
        SoundUIType.eCoin.Play();
    }
}
