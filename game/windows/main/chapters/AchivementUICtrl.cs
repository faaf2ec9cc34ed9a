using Engine.Interface;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

public sealed class AchivementUIMediator() : MediatorBase("AchievementPanel");

/// <summary>Offers what is in a chapter's chest, plain or doubled. Closing it leaves the chest as it was.</summary>
public sealed class AchivementUICtrl : MediatorCtrlBase
{
    internal const int VideoFactor = 2;
    const string StageRewardUpdate = "MainUI_StageRewardUpdate";

    public RewardGrid itemparent = null!;
    public ButtonCtrl Button_Video = null!;
    public ButtonCtrl Button_Get = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public Label Text_Video = null!;

    RewardSimpleProxy.Transfer? mTransfer;

    public static void Offer(List<DropData> rewards, Action? onTaken)
    {
        Facade.Instance.RegisterProxy(new RewardSimpleProxy(new() { list = rewards, action = onTaken }));
        WindowUI.ShowWindow(WindowID.WindowID_Achivement);
    }

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = CloseWindow;
        Button_Get.onClick = () => Take(factor: 1);
        Button_Video.onClick = () => VideoPlace.ChapterChest.Play(() => Take(VideoFactor));
    }

    public override void OnOpen()
    {
        Button_Get.Node.Active = !VideoPlace.ChapterChest.IsFree();
        if (WindowArguments.Take(nameof(RewardSimpleProxy), nameof(AchivementUICtrl), ref mTransfer))
            itemparent.Show(mTransfer.list);
        else
            CloseWindow();
    }

    public override void OnClose() => mTransfer = null;

    public override void OnLanguageChange() => Text_Video.Text = $"{Say("观看视频奖励")} x{VideoFactor}";

    static void CloseWindow() => WindowUI.CloseWindow(WindowID.WindowID_Achivement);

    void Take(int factor)
    {
        if (mTransfer is not { } offer)
            return;
        CloseWindow();
        offer.action?.Invoke();
        ChapterBoxes.Pay([.. offer.list.Select(one => new DropData(one.type, one.id, one.count * factor))]);
        Facade.Instance.SendNotification(StageRewardUpdate);
    }
}

/// <summary>The first of the fullest chests, in either difficulty.</summary>
public sealed class AchivementUIExample : WindowExample
{
    public override void Open()
    {
        var chests = LocalModelManager.Instance.Box_ChapterBox.GetAllBeans();
        string[] fullest = chests
            .SelectMany(static row => new[] { row.Reward, row.RewardHard })
            .MaxBy(static rewards => rewards.Length)!;
        AchivementUICtrl.Offer(GetDropDatas(fullest), null);
    }
}
