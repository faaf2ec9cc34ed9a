using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>One task: offered, under way with its progress, or done.</summary>
public sealed class CampTaskItem : Component
{
    const long SecondsPerHour = 3600;

    /// <summary>The monster that stands for each chapter.</summary>
    static readonly int[] foes = [3001, 3005, 3024, 3017, 3048, 3029, 3006];

    public Image Band = null!;
    public Label Text_Name = null!;
    public Label Text_Rank = null!;
    public Label Text_Content = null!;
    public Label Text_Rewards = null!;
    public RewardGrid Rewards = null!;
    public Image Picture = null!;
    public ChapterIsland Island = null!;
    public ButtonCtrl Button_Task = null!;
    public Label Text_Button = null!;
    public Node Lock = null!;
    public Progress Bar = null!;
    public Label Text_Progress = null!;

    LocalSave.CampOne camp = null!;
    long shownSecond;

    public LocalSave.CampTaskOne Task { get; private set; } = null!;

    CampTaskType Kind => (CampTaskType)Task.TaskIndex;

    public void InitUI(LocalSave.CampOne campOne, LocalSave.CampTaskOne task, Action<CampTaskItem> onClick)
    {
        camp = campOne;
        Task = task;
        Button_Task.onClick = () => onClick(this);
        Text_Name.Text = Say(task.Name);
        Text_Content.Text = task.TaskContent;
        Text_Rank.Text = SayValue("级别要求", $"<color=#6CFF66>{Say(camp.PositionName(task.roleTypeIndex))}</color>");
        Text_Rewards.Text = SayValue("LayerBox_Rewards");
        Rewards.Show(task.RewardData);
        ShowPicture();
        RefreshUI();
    }

    public void RefreshUI()
    {
        bool isDone = Task.isFinish;
        bool isRunning = Task.isAccept && !isDone;
        Lock.Active = !Task.isAccept && camp.NowPoisition < Task.roleTypeIndex;
        Button_Task.Node.Active = !isRunning;
        Bar.Node.Active = isRunning;
        var (caption, button) =
            isDone ? ("可领取", "UI/button-yellow")
            : isRunning ? ("进行中", "UI/button-green")
            : ("任务开始", Lock.Active ? "UI/button-dark" : "UI/button-green");
        Text_Button.Text = Say(caption);
        Button_Task.Get<Image>()!.Sprite = Resources.Load<Sprite>(button);
        Band.Sprite = Resources.Load<Sprite>(isDone ? "UI/row-head-gold" : "UI/row-head-purple");
        Get<Image>()!.Sprite = Resources.Load<Sprite>(isDone ? "UI/card-chosen" : "UI/card");
        if (!isRunning)
            return;
        if (Kind == CampTaskType.HangUp)
            ShowTimeLeft();
        else if (Task.EnemyItem is { } target)
            ShowCount(target.KillCount, target.Count);
        else
            ShowCount(0, 1);
    }

    protected override void Frame()
    {
        bool isCounting = Task != null && Kind == CampTaskType.HangUp && Bar.Node.Active;
        if (!isCounting || Utils.GetTimeStamp() == shownSecond)
            return;
        if (Task!.isFinish)
            RefreshUI();
        else
            ShowTimeLeft();
    }

    void ShowPicture()
    {
        Island.Node.Active = Kind == CampTaskType.PassChapter;
        Picture.Node.Active = !Island.Node.Active;
        if (Island.Node.Active)
            Island.Show(Task.passChapter);
        else if (Task.EnemyItem is { } target)
            Picture.Sprite = Resources.Load<Sprite>(
                $"clay/creatures/{foes[Chapters.Clamp(target.Chapter) - 1]}@200,160,12"
            );
    }

    void ShowCount(int done, int wanted)
    {
        Bar.Value = done / (float)Math.Max(1, wanted);
        Text_Progress.Text = $"{done}/{wanted}";
    }

    void ShowTimeLeft()
    {
        shownSecond = Utils.GetTimeStamp();
        long length = Task.passChapter * SecondsPerHour;
        long secondsLeft = Task.AcceptedAt + length - shownSecond;
        Bar.Value = 1 - secondsLeft / (float)length;
        Text_Progress.Text = SaySpan(secondsLeft);
    }
}
