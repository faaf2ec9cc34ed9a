using Engine.Interface;
using GameProtocol;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

public sealed class AdHarvestMediator() : MediatorBase("AdHarvestUIPanel");

public sealed class AdHarvestInfinity : InfinityBase<PropOneEquip>;

/// <summary>The gold and the notes that have grown while the player was away. They can be collected after an hour.</summary>
public sealed class AdHarvestUICtrl : MediatorCtrlBase
{
    const int RipeSeconds = 3600;
    const int FirstNoteId = 30101;
    const int LastNoteId = 30104;

    public Label Text_Gold = null!;
    public Label Text_Time = null!;
    public Label Text_reward1 = null!;
    public Label Text_reward2 = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public ButtonCtrl Button_Harvest = null!;
    public AdHarvestInfinity mInfinity = null!;

    List<DropData> grown = [];
    long shownSeconds;

    static LocalSave Save => LocalSave.Instance;
    static LocalSave.HarvestData Harvest => Save.mHarvest;

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = Leave;
        Button_Harvest.onClick = Collect;
        mInfinity.updatecallback = ShowItem;
        mInfinity.Init(0);
    }

    public override void OnOpen()
    {
        SdkManager.send_event_harvest("show", "", "", 0, 0);
        Harvest.refresh_rewards();
        ShowItems();
    }

    public override void OnLanguageChange()
    {
        Text_Gold.Text =
            $"+{LocalSave.HarvestData.WithCorpsBonus(Save.Card_GetHarvestGold())}/{Say("adharvest_minute")}";
        ShowTime();
    }

    protected override void Frame()
    {
        if (Harvest.harvest_time == shownSeconds)
            return;
        ShowTime();
        if (Harvest.refresh_rewards())
            ShowItems();
    }

    static void Collect()
    {
        if (!Harvest.can_reward)
            return;
        if (!Save.CheckCanGetHavRestTime())
        {
            TipsUIManager.Instance.Show(ETips.Tips_NetError);
            return;
        }
        SdkManager.send_event_harvest("click", "", "", 0, 0);
        var items = Harvest.GetList();
        var packet = NetManager.GetItemPacket(items, addequipmust: false);
        packet.m_nPacketType = (ushort)CReqItemPacket.eItemType.EGameHarvestType;
        NetManager.SendInternal(
            packet,
            SendType.eForceOnce,
            response =>
            {
                if (response.IsSuccess)
                    Grant(items);
                else
                    SdkManager.send_event_harvest("end", "fail", "server_resp_error", 0, 0);
            }
        );
    }

    static void Grant(List<DropData> items)
    {
        int notes = items
            .Where(static item => item is { type: PropType.eEquip, id: >= FirstNoteId and <= LastNoteId })
            .Sum(static item => item.count);
        var things = items.FindAll(static item => item.type != PropType.eCurrency);
        int gold = Harvest.gold;
        Rewards.Grant(things);
        SdkManager.send_event_harvest("end", "success", "", gold, notes);
        Harvest.Get_to_pack();
        if (gold > 0)
            CurrencyFlyCtrl.PlayGet(CurrencyType.Gold, gold);
        WindowUI.ShowRewardSimple(things);
        Leave();
        Save.SetCurHavRest();
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_AdHarvest);

    void ShowItems()
    {
        grown = Harvest.GetList();
        mInfinity.Show(grown.Count, fromTop: true);
    }

    void ShowItem(int index, PropOneEquip cell)
    {
        cell.InitProp(grown[index]);
        cell.SetButtonEnable(false);
    }

    void ShowTime()
    {
        shownSeconds = Harvest.harvest_time;
        bool isRipe = Harvest.can_reward;
        Text_Time.Text = $"{Say("adharvest_time")} {Utils.GetSecond3String(Math.Max(0, shownSeconds))}";
        Button_Harvest.SetEnable(isRipe);
        Text_reward1.Text = isRipe
            ? Say("adharvest_button")
            : Say("adharvest_reward1", Utils.GetSecond3String(Math.Max(0, RipeSeconds - shownSeconds)));
        Text_reward2.Node.Active = !isRipe;
    }
}
