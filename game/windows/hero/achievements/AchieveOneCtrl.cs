using Engine.Interface;

namespace Kilnheart;

/// <summary>An achievement: its progress, or the button that collects it, or the mark that it was collected.</summary>
public sealed class AchieveOneCtrl : Component
{
    public Label Text_Name = null!;
    public Label Text_Info = null!;

    /// <summary>What a challenge asks for.</summary>
    public Label Text_Challenge = null!;

    /// <summary>Along the row's foot: an ordinary run does not count.</summary>
    public Label Text_OwnRun = null!;

    /// <summary>Holds the other texts above that foot.</summary>
    public Node Above = null!;
    public ButtonCtrl Button_Get = null!;
    public ProgressTextCtrl mProgressCtrl = null!;
    public Node rewardparent = null!;
    public Node gotparent = null!;

    public void Init(LocalSave.AchieveDataOne record)
    {
        var row = record.mData!;
        Text_Name.Text = Say("成就{0}", row.Index);
        string? condition = record.mCondition?.GetConditionString();
        Text_Info.Text = row.IsGlobal ? condition ?? "" : Say("完成挑战{0}", row.Index);
        Text_Challenge.Node.Active = !row.IsGlobal;
        Text_Challenge.Text = condition ?? "";
        Text_OwnRun.Node.Active = Above.Active = !row.IsGlobal && !record.isfinish;
        gotparent.Active = record.isgot;
        Button_Get.Node.Active = record.isfinish && !record.isgot;
        Button_Get.onClick = () => Collect(record);
        mProgressCtrl.Node.Active = !record.isfinish && !record.isgot;
        mProgressCtrl.max = record.mCondition?.GetMax() ?? record.maxcount;
        mProgressCtrl.current = record.currentcount;

        rewardparent.Active = !record.isgot;
        Rewards.ShowAmounts(rewardparent, row.GetRewards());
    }

    void Collect(LocalSave.AchieveDataOne record)
    {
        if (LocalSave.Instance.Achieve_MarkGot(record.achieveid))
            Rewards.GrantAndShow(record.mData!.GetRewards());
        Init(record);
    }
}
