using Engine.Interface;
using GameProtocol;

namespace Kilnheart;

public sealed class BattleRebornMediator() : MediatorBase("BattleRebornUIPanel");

/// <summary>Offers the fallen hero another life for a few seconds. Declining, or waiting too long, loses the run.</summary>
public sealed class BattleRebornUICtrl : MediatorCtrlBase
{
    const int Max_Second = 5;
    const byte ReviveTransaction = 4;
    const int DiamondErrorKind = 2;

    public Label Text_Time = null!;
    public Label Text_Count = null!;
    public Label Text_Free = null!;
    public Label txt_Ad = null!;
    public Image Img_time = null!;
    public GoldTextCtrl mDiamondCtrl = null!;
    public ButtonCtrl Button_Buy = null!;
    public ButtonCtrl Button_AdReborn = null!;
    public ButtonCtrl Button_Close = null!;

    int needdiamond;
    float secondsLeft;
    int shownSecond;
    bool counting;
    bool decided;

    static LocalSave Save => LocalSave.Instance;
    static bool HasFreeRevive => Save.GetRebornCount() > 0;

    public override void OnInit()
    {
        Button_Buy.onClick = Buy;
        Button_AdReborn.onClick = WatchVideo;
        Button_Close.onClick = Decline;
    }

    public override void OnOpen()
    {
        WindowUI.ShowCurrency(WindowID.WindowID_Currency);
        decided = false;
        counting = true;
        secondsLeft = Max_Second;
        Img_time.Amount = 1;
        ShowSecond(Max_Second);

        needdiamond = GameConfig.GetRebornDiamond();
        mDiamondCtrl.Node.Active = !HasFreeRevive;
        mDiamondCtrl.SetCurrencyType(CurrencyType.Diamond);
        mDiamondCtrl.SetValue(needdiamond);
        mDiamondCtrl.UseTextRed();
        Text_Free.Node.Active = HasFreeRevive;
        Button_Buy.Node.Active = !VideoPlace.Revive.IsFree();
        Button_AdReborn.Node.Active = VideoPlace.Revive.IsOffered();
    }

    public override void OnClose()
    {
        counting = false;
        decided = true;
        WindowUI.CloseCurrency();
    }

    public override void OnLanguageChange()
    {
        Text_Count.Text = SayValue("rebornui_count", GameLogic.BattleData.GetRebornCount());
        Text_Free.Text = SayValue("BoxChoose_Free", Save.GetRebornCount());
        txt_Ad.Text = Say(Save.isVip ? "VIP免费" : "BoxChoose_Free");
    }

    public override void OnHandleNotification(INotification notification)
    {
        if (notification.Name == NotifyConst.PUB_UI_UPDATE_CURRENCY)
            mDiamondCtrl.UpdateTextRed();
    }

    protected override void Frame()
    {
        // The currency bar leads to the shop, where a revive's diamonds may come from. And a hand that was clicking when the hero
        // fell gets no answer before it rests.
        if (!counting || WindowUI.IsCovered(Node) || PressSeries.IsMixed)
            return;
        secondsLeft -= Clock.UnscaledDelta;
        Img_time.Amount = Math.Max(0, secondsLeft / Max_Second);
        int second = Utils.Ceil(secondsLeft);
        if (second < 0)
            Decline();
        else if (second != shownSecond)
            ShowSecond(second);
    }

    void ShowSecond(int second)
    {
        shownSecond = second;
        Text_Time.Text = second.ToString();
        SoundUIType.eRebornSecond.Play();
    }

    void Buy()
    {
        if (decided)
            return;
        counting = false;
        if (!HasFreeRevive && Save.GetDiamond() < needdiamond)
        {
            secondsLeft = Max_Second;
            TipsUIManager.Instance.Show(ETips.Tips_DiamondNotEnough);
            return;
        }
        var request = new CLifeTransPacket
        {
            m_nType = ReviveTransaction,
            m_nTransID = Save.SaveExtra.GetTransID(),
            m_nMaterial = (ushort)needdiamond,
        };
        NetManager.SendInternal(request, SendType.eForceOnce, OnBought);
    }

    void OnBought(NetResponse response)
    {
        if (response.IsSuccess)
        {
            if (HasFreeRevive)
                Save.Modify_RebornCount(-1);
            else
                Save.Modify_Diamond(-needdiamond, updateui: true);
            Revive();
            return;
        }
        counting = true;
        if (response.error != null)
            TipsUIManager.Instance.ShowCode(response.error.m_nStatusCode, DiamondErrorKind);
    }

    void WatchVideo()
    {
        if (decided)
            return;
        counting = false;
        VideoPlace.Revive.Play(Revive, onFailed: () => counting = !decided);
    }

    void Revive()
    {
        if (decided)
            return;
        Save.BattleIn_AddRebornUI();
        CloseAndReport("YES", needdiamond);
        GameLogic.Self?.DoReborn();
    }

    void Decline()
    {
        if (decided)
            return;
        CloseAndReport("NO", 0);
        GameLogic.Self?.Reborn_DeadEnd();
    }

    static void CloseAndReport(string answer, int diamonds)
    {
        WindowUI.CloseWindow(WindowID.WindowID_BattleReborn);
        SdkManager.send_event_revival(
            answer,
            BattleModuleData.Level_CurrentStage,
            GameLogic.Release.Mode.GetCurrentRoomID(),
            diamonds
        );
    }
}

public sealed class BattleRebornExample() : RunExample(WindowID.WindowID_BattleReborn);
