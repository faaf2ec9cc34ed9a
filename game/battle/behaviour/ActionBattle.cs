namespace Kilnheart;

/// <summary>A queue of steps beside an actor's list. Its waits go by the actor's own clock, which a stun stops.</summary>
public sealed class ActionBattle
{
    readonly ActionBasic queue = new();
    EntityBase? m_Entity;

    public void Init(EntityBase entity)
    {
        if (m_Entity == null)
            queue.Init();
        m_Entity = entity;
    }

    public void DeInit()
    {
        queue.DeInit();
        m_Entity = null;
    }

    public void ActionClear() => queue.ActionClear();

    public int GetActionCount() => queue.GetActionCount();

    public void AddAction(ActionBasic.ActionBase action) => queue.AddAction(action);

    /// <summary>In seconds.</summary>
    public void AddActionWait(float waitTime) => queue.AddAction(new ActionWait(this, waitTime));

    public void AddActionDelegate(Action action) => queue.AddActionDelegate(action);

    public void AddActionWaitDelegate(float waitTime, Action action)
    {
        AddActionWait(waitTime);
        AddActionDelegate(action);
    }

    sealed class ActionWait(ActionBattle owner, float waitTime) : ActionBasic.ActionBase
    {
        double startTime;

        double Now => owner.m_Entity?.AliveTime ?? 0;

        protected override void OnInit() => startTime = Now;

        protected override void OnUpdate()
        {
            if (Clock.HasPassed(waitTime, startTime, Now))
                End();
        }
    }
}
