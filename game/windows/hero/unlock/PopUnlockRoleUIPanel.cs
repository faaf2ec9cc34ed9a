/*
 * Sells a hero in a popup window. Offer writes the hero and its index in the price lists to the
 * save, then opens the window; OnOpen copies both into fields, on which the texts, the price and
 * the purchase rest. A purchase takes gold or diamonds first and only then calls Welcome, which
 * records the hero, plays a sound and notifies the menu. VideoTipUICtrl calls Welcome directly,
 * for a hero that is not paid for here.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class PopUnlockRoleMediator() : MediatorBase("PopUnlockRoleUIPanel");

/// <summary>Offers a hero for money, and shows the way to where it can be earned instead.</summary>
public sealed class PopUnlockRoleUIPanel : MediatorCtrlBase
{
    const int FirstOnOffer = Heroes.Warrior;
    const int CorpsHero = Heroes.Thief;
    const int GoldCost = 0;

    /// <summary>By offer: its currency (0 gold, 1 diamonds) and its price.</summary>
    public int[] CostTypes = [];
    public int[] CostNums = [];

    public HeroFigure Hero = null!;
    public Label Text_Hero = null!;
    public Label Text_Content = null!;
    public ButtonCtrl Button_Sure = null!;
    public GoldTextCtrl Price = null!;
    public ButtonCtrl Button_Refuse = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    int popRoleId;
    int popIndex;

    static LocalSave Save => LocalSave.Instance;

    /// <summary>
    /// Guards each use of the price lists. CostNums is empty by default, and then any index fails
    /// and OnOpen closes the window again. Only CostNums is checked, so CostTypes must be at least
    /// as long.
    /// </summary>
    bool HasOffer => popIndex >= 0 && popIndex < CostNums.Length;
    bool CostsGold => CostTypes[popIndex] == GoldCost;

    /// <summary>For a hero that is not for sale nothing opens.</summary>
    public static void Offer(int hero)
    {
        if (hero is < FirstOnOffer or > CorpsHero || WindowUI.IsWindowOpened(WindowID.WindowID_PopUnlockRoleWindow))
            return;
        Save.popRoleId = hero;
        // Prices are listed in the order of hero ids from FirstOnOffer: that hero reads entry 0,
        // the next id entry 1.
        Save.popIndex = hero - FirstOnOffer;
        WindowUI.ShowWindow(WindowID.WindowID_PopUnlockRoleWindow);
    }

    public static string HowToJoin(int hero)
    {
        string text = Save.GetUserInfo().UnLockStr[Heroes.IndexOf(hero)];
        return hero switch
        {
            Heroes.Warrior => Say(text, MenuUnlocks.WarriorsRoom),
            CorpsHero => Say(text, CorpsLevels.Title(CorpsLevels.Row(CorpsLevels.OfThief))),
            _ => Say(text),
        };
    }

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = Leave;
        Button_Sure.onClick = OnclickBuy;
        Button_Refuse.onClick = GoThere;
    }

    public override void OnOpen()
    {
        popRoleId = Save.popRoleId;
        popIndex = Save.popIndex;
        if (!HasOffer)
        {
            Leave();
            return;
        }
        SoundUIType.ePopUI.Play();
        Hero.Show(popRoleId, Save.Equip_GetWeapon(popRoleId));
        var currency = CostsGold ? CurrencyType.Gold : CurrencyType.Diamond;
        Button_Sure.ShowCost(currency);
        Price.SetCurrencyType(currency);
        Price.UseTextRed();
        Price.SetValue(CostNums[popIndex]);
    }

    public override void OnLanguageChange()
    {
        if (!HasOffer)
            return;
        Text_Hero.Text = Heroes.NameOf(popRoleId);
        Text_Content.Text = HowToJoin(popRoleId);
    }

    void OnclickBuy()
    {
        // A purchase can resume here after the gold exchange, so ownership is checked anew each
        // time, before anything is paid.
        if (Save.GetHaveRole().Contains(popRoleId))
        {
            Leave();
            return;
        }
        if (!(CostsGold ? PayGold(CostNums[popIndex]) : PayDiamonds(CostNums[popIndex])))
            return;
        Welcome(popRoleId);
    }

    /// <summary>A hero has been earned or paid for.</summary>
    internal static void Welcome(int hero)
    {
        Save.SetUserHaveRole(hero.ToString());
        SoundUIType.eLevelUp.Play();
        if (hero == CorpsHero)
            Facade.Instance.SendNotification(NotifyConst.MainUI.MernaryUpdate);
        Facade.Instance.SendNotification(NotifyConst.MainUI.RoleUpdate);
    }

    bool PayGold(int price)
    {
        Leave();
        if (Save.GetGold() < price)
        {
            // Only the shortfall is asked for: a price of 500 against 300 gold asks for 200. The
            // callback runs OnclickBuy from the start, relying on popRoleId and popIndex still
            // being set after the window has closed. The false result keeps this first attempt
            // from handing over the hero.
            WindowUI.ShowGoldBuy(CoinExchangeSource.ETALENT, price - Save.GetGold(), _ => OnclickBuy());
            return false;
        }
        Save.Modify_Gold(-price, updateui: true);
        return true;
    }

    static bool PayDiamonds(int price)
    {
        // Unlike with gold, the window stays open when diamonds are short, because Leave comes
        // only after this check.
        if (!Checkout.HasDiamonds(price))
            return false;
        Leave();
        Save.Modify_Diamond(-price, updateui: true);
        return true;
    }

    void GoThere()
    {
        // Below the level for the corps the player gets a tip instead, and the early return keeps
        // the offer open.
        if (popRoleId == CorpsHero && Save.GetLevel() < MainDownCtrl.CorpsLevel)
        {
            TipsUIManager.Instance.Show(Say("等级{0}解锁", MainDownCtrl.CorpsLevel));
            return;
        }
        Facade.Instance.SendNotification(
            popRoleId == CorpsHero ? NotifyConst.MainUI.GotoMernary : NotifyConst.MainUI.GotoMainMap
        );
        Leave();
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_PopUnlockRoleWindow);
}

public sealed class PopUnlockRoleExample : WindowExample
{
    public override void Open() => PopUnlockRoleUIPanel.Offer(Heroes.Mage);
}
