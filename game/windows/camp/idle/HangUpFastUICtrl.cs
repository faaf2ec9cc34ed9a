using Engine.Files;
using Engine.Interface;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

public sealed class HangUpFastMediator() : MediatorBase("HangUpFastPanel");

/// <summary>A pack of idle rewards at once: for keys at any time, and each day once for free and twice for a video.</summary>
public sealed class HangUpFastUICtrl : MediatorCtrlBase
{
    const string HANGUPFASTFREE_KEY = "HangUpFastFree";
    const string HANGUPFASTAD_KEY = "HangUpFastAd";
    public const int KeyPrice = 10;
    internal const int DailyFreeUses = 1;
    internal const int DailyVideoUses = 2;

    public static readonly (int Drop, int Times)[] Draws = [(4000102, 3), (4000103, 2), (IdleIncome.GemDrop, 2)];

    public ButtonGoldCtrl btn_Power = null!;
    public ButtonCtrl btn_Free = null!;
    public ButtonCtrl btn_Ad = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public Label text_AdCount = null!;
    public Label Text_Hours = null!;

    /// <summary>The part of the pack that is not drawn.</summary>
    public RewardGrid Certain = null!;

    /// <summary>How long the heroes at home take to find as many gems.</summary>
    static int HoursOfFinds =>
        Draws.Single(draw => draw.Drop == IdleIncome.GemDrop).Times / IdleSettings.Instance.Income.Gems;

    static int FreeUses
    {
        get => Preferences.Get(HANGUPFASTFREE_KEY, DailyFreeUses);
        set => Preferences.Set(HANGUPFASTFREE_KEY, value);
    }

    static int VideoUses
    {
        get => Preferences.Get(HANGUPFASTAD_KEY, DailyVideoUses);
        set => Preferences.Set(HANGUPFASTAD_KEY, value);
    }

    static LocalSave Save => LocalSave.Instance;

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_HangUpFast);
        btn_Power.onClick = BtnPowerClick;
        btn_Free.onClick = BtnFreeClick;
        btn_Ad.onClick = BtnAdClick;
        btn_Power.SetCanRed(false);
        btn_Power.SetCurrency(CurrencyType.Key);
        btn_Power.SetGold(KeyPrice);
    }

    public override void OnOpen()
    {
        Certain.Show([.. IdleSettings.Instance.FastRewardCodes.Select(Rewards.Read).OfType<DropData>()]);
    }

    public override void OnLanguageChange()
    {
        Text_Hours.Text = Say("快速挂机说明", HoursOfFinds);
        RefreshUses();
    }

    static void GetReward() => WindowUI.ShowRewardSimple(GrantPack());

    public static List<DropData> GrantPack()
    {
        List<DropData> drawn = [.. Draws.SelectMany(static draw => HangUpManager.Roll(draw.Drop, draw.Times))];
        Rewards.Grant(drawn);
        return [.. IdleSettings.Instance.FastRewardCodes.SelectMany(HangUpManager.CheckStr), .. drawn];
    }

    static void BtnPowerClick()
    {
        if (Save.GetKey() < KeyPrice)
        {
            TipsUIManager.Instance.Show(Say("Tips_KeyNotEnough"));
            return;
        }
        GetReward();
        Save.Modify_Key(-KeyPrice, over: true);
    }

    void BtnFreeClick()
    {
        RenewUses();
        if (FreeUses < 1)
            return;
        FreeUses--;
        TakeDailyPack();
    }

    void BtnAdClick()
    {
        RenewUses();
        if (VideoUses < 1)
            return;
        VideoPlace.IdlePack.Play(() =>
        {
            VideoUses--;
            TakeDailyPack();
        });
    }

    void TakeDailyPack()
    {
        GetReward();
        RefreshUses();
    }

    static void RenewUses()
    {
        if (!Save.NewDay(HangUpManager.FastDayKey))
            return;
        FreeUses = DailyFreeUses;
        VideoUses = DailyVideoUses;
    }

    void RefreshUses()
    {
        RenewUses();
        btn_Free.Node.Active = FreeUses > 0;
        btn_Ad.Node.Active = FreeUses < 1;
        btn_Power.Node.Active = FreeUses < 1 && (VideoUses < 1 || !VideoPlace.IdlePack.IsFree());
        btn_Ad.SetEnable(VideoUses > 0);
        btn_Ad.Get<Image>()!.Sprite = SpriteManager.GetMain(VideoUses > 0 ? "黄" : "灰");
        text_AdCount.Text = Say("Camp_Donate_Num") + VideoUses;
    }
}
