using Engine.Interface;

namespace Kilnheart;

public sealed class UnlockTreasureMediator() : MediatorBase("UnlockTreasurePanel");

public sealed class UnlockTreasureWindowProxy(UnlockTreasureWindowProxy.Transfer data)
    : Proxy(nameof(UnlockTreasureWindowProxy), data)
{
    public sealed record Transfer(Treasure_Treasure treasureData);
}

/// <summary>Sells a locked treasure for diamonds, and says in which camp it can be earned instead.</summary>
public sealed class UnlockTreasurePanel : MediatorCtrlBase
{
    public TreasureCard Card = null!;
    public Label Text_Source = null!;
    public ButtonGoldCtrl Button_Unlock = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    UnlockTreasureWindowProxy.Transfer? mTransfer;

    static LocalSave Save => LocalSave.Instance;

    public static void Offer(Treasure_Treasure locked) =>
        WindowUI.Reopen(WindowID.WindowID_UnlockTreasure, new UnlockTreasureWindowProxy(new(locked)));

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = Leave;
        Button_Unlock.onClick = Unlock;
        Button_Unlock.SetCanRed(false);
        Button_Unlock.SetCurrency(CurrencyType.Diamond);
    }

    public override void OnOpen() =>
        WindowArguments.Take(nameof(UnlockTreasureWindowProxy), nameof(UnlockTreasureWindowProxy), ref mTransfer);

    public override void OnLanguageChange()
    {
        if (mTransfer?.treasureData is not { } treasure)
            return;
        Card.Show(treasure);
        Text_Source.Text = Say(treasure.Tips);
        Button_Unlock.SetGold(treasure.BuyDiamonds);
        Button_Unlock.mGoldCtrl!.SetTextRed(Save.GetDiamond() < treasure.BuyDiamonds);
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_UnlockTreasure);

    void Unlock()
    {
        if (mTransfer?.treasureData is not { } treasure || Save.GetTreasureInfo().isLearn(treasure.skillId))
            return;
        if (Save.GetDiamond() < treasure.BuyDiamonds)
        {
            TipsUIManager.Instance.Show(ETips.Tips_DiamondNotEnough);
            return;
        }
        Save.Modify_Diamond(-treasure.BuyDiamonds, updateui: true);
        Save.GetTreasureInfo().SetOne(treasure.skillId, treasure.level + 1);
        SoundUIType.eLevelUp.Play();
        Leave();
        Facade.Instance.SendNotification(NotifyConst.MainUI.MernaryUpdate);
    }
}

public sealed class UnlockTreasureExample : WindowExample
{
    const int ColdShoulder = 8;

    public override void Open() =>
        UnlockTreasurePanel.Offer(
            LocalModelManager.Instance.Treasure_TreasureModel.GetMercenarySkillByskillIdAndLevel(ColdShoulder, 0)
        );
}
