namespace Kilnheart;

/// <summary>
/// A queue of small actions that run one after another, one step a frame. The next one starts in the frame after the
/// last has ended.
/// </summary>
public partial class ActionBasic
{
    protected readonly List<ActionBase> actionList = [];
    protected int actionCount,
        actionIndex;
    protected bool mIgnoreTimeScale;
    protected ActionBase? update_action;

    protected virtual void OnInit1() { }

    protected virtual void OnDeInit() { }

    protected virtual void OnActionClear() { }

    /// <summary>A queue that is not initialised never ticks.</summary>
    public void Init(bool IgnoreTimeScale = false)
    {
        mIgnoreTimeScale = IgnoreTimeScale;
        Updater.AddUpdate("ActionBasic", OnUpdate, IgnoreTimeScale);
        OnInit1();
    }

    public void DeInit()
    {
        OnDeInit();
        ActionClear();
        Updater.RemoveUpdate("ActionBasic", OnUpdate);
    }

    /// <summary>Drops all actions without ending them.</summary>
    public void ActionClear()
    {
        actionList.Clear();
        actionCount = actionIndex = 0;
        OnActionClear();
    }

    public int GetActionCount() => actionCount;

    public void AddAction(ActionBase? action)
    {
        if (action == null)
            return;
        actionList.Add(action);
        actionCount = actionList.Count;
    }

    public void AddActionWait(float waitTime) => AddAction(new ActionWait { waitTime = waitTime });

    public void AddActionIgnoreWait(float waitTime) => AddAction(new ActionWaitIgnoreTime { waitTime = waitTime });

    public void AddActionDelegate(Action a) => AddAction(new ActionDelegate { action = a });

    public void AddActionWaitDelegate(float waitTime, Action a)
    {
        AddActionWait(waitTime);
        AddActionDelegate(a);
    }

    public void AddActionIgnoreWaitDelegate(float waitTime, Action a)
    {
        AddActionIgnoreWait(waitTime);
        AddActionDelegate(a);
    }

    protected virtual void OnUpdate(float delta)
    {
        if (actionList.Count == 0)
            return;
        var front = update_action = actionList[0];
        front.Tick();
        if (!front.IsEnd)
            return;
        if (actionList.Count > 0 && actionList[0] == front)
            actionList.RemoveAt(0); // the action may have cleared the queue
        actionCount = actionList.Count;
    }
}

/// <summary>The plain queue, for those who only want to use one.</summary>
public sealed class ActionUpdateCtrl : ActionBasic;
