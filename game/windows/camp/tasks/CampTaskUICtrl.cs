using Engine.Interface;

namespace Kilnheart;

public sealed class CampTaskMediator() : MediatorBase("CampTaskPanel");

/// <summary>A camp's three tasks, one of each kind: they are accepted and claimed here.</summary>
public sealed class CampTaskUICtrl() : CampWindowCtrl(WindowID.WindowID_CampMission)
{
    internal const int TasksPerDay = 5;
    const int ClaimAdPosition = 3;

    public Label Text_Position = null!;
    public Label Text_TaskInfo = null!;
    public CampTaskItem[] Task = [];

    protected override void InitUI()
    {
        Text_Title.Text = Say("每日任务");
        Text_Position.Text = Camps.RankCaption(Camp);
        foreach (var (slot, row) in Task.Index())
            row.InitUI(Camp, Camp.campTaskOnes.GetValueOrDefault(slot + 1) ?? Camp.campTaskLst[slot], OnClickTask);
        RefreshTaskInfo();
    }

    void RefreshTaskInfo() =>
        Text_TaskInfo.Text = Camps.Caption("Task_AcceptedToday", $"{Save.GetAccTaskNum()}/{TasksPerDay}");

    void OnClickTask(CampTaskItem row)
    {
        if (row.Task.isFinish)
            Claim(row.Task);
        else if (!row.Task.isAccept)
            TryAccept(row);
    }

    void TryAccept(CampTaskItem row)
    {
        if (Camp.NowPoisition < row.Task.roleTypeIndex)
            Camps.Tip("Low profile");
        else if (IsTimed(row.Task) && Save.GetUserInfo().AccSpTask)
            Camps.Tip("Task_Choose_Tips");
        else if (Save.GetAccTaskNum() >= TasksPerDay)
            Camps.Tip("Task_Enough_Tips");
        else
            Accept(row.Task);
        row.RefreshUI();
        RefreshTaskInfo();
    }

    void Accept(LocalSave.CampTaskOne task)
    {
        if (IsTimed(task))
        {
            Save.Modify_AccSpTask(true);
            task.taskShedule = Save.GetNowTime();
        }
        task.isAccept = true;
        task.RefreshEnmey();
        Camp.campTaskOnes[task.TaskIndex] = task;
        Camp.Refresh();
        Save.Modify_AccTaskNum(1);
        SoundUIType.eBuckle.Play();
        Host.Nod();
    }

    void Claim(LocalSave.CampTaskOne task)
    {
        if (!Save.isVip)
            Save.ShowThirdVideo(ClaimAdPosition);
        Camp.campTaskOnes.Remove(task.TaskIndex);
        Camp.ChangeTask(task.TaskIndex);
        if (IsTimed(task))
            Save.Modify_AccSpTask(false);
        InitUI();
        Host.Rejoice();
        Rewards.GrantAndShow(task.RewardData);
        Facade.Instance.SendNotification(NotifyConst.CampUI.ReputationChange);
    }

    static bool IsTimed(LocalSave.CampTaskOne task) => (CampTaskType)task.TaskIndex == CampTaskType.HangUp;
}
