namespace Kilnheart;

/// <summary>
/// The behaviour of one actor: a list of steps that its script builds, and that runs in a loop while the actor lives.
/// The class "AI" + character id is that character's script.
/// </summary>
[FoundByName]
public abstract partial class AIBase : ActionBasic
{
    const float ShortestRoomDelaySeconds = .5f;
    const float LongestRoomDelaySeconds = .7f;

    /// <summary>Seconds until a summon or a piece of a split actor begins to act.</summary>
    const float SummonDelaySeconds = .3f;

    protected EntityBase m_Entity = null!;

    /// <summary>Seconds until an actor that was placed with the room begins to act.</summary>
    protected float mRoomTime;

    /// <summary>False lets the list start at once.</summary>
    protected bool IsDelayTime = true;

    /// <summary>Set before the end of the start: <see cref="OnInit"/> then builds a new list for every pass.</summary>
    protected bool bReRandom;

    /// <summary>Timers beside the list. They run on through a stun, and end with the behaviour.</summary>
    protected readonly SequencePool mSeqPool = new();

    double actionTime;
    bool running;

    protected string ClassName => GetType().Name;
    protected bool IsElite => m_Entity.IsElite;

    /// <summary>The weapon of the actor's own row.</summary>
    protected int WeaponID => m_Entity.m_Data.WeaponID;

    ActionBase? CurrentAction => actionIndex < actionList.Count ? actionList[actionIndex] : null;

    public void SetEntity(EntityBase entity) => m_Entity = entity;

    /// <summary>Ends the running step if it is a move. A move inside a sequence or a choice runs on.</summary>
    public void RemoveMove() => (CurrentAction as AIMoveBase)?.ForceEnd();

    public void RemoveCurrentAction() => CurrentAction?.ForceEnd();

    public bool GetIsAlive() => m_Entity.IsAlive();

    public bool GetHaveHatred() => m_Entity.m_HatredTarget != null;

    /// <summary>Whether there is a living target, and it is farther away than this.</summary>
    protected bool IsTargetFartherThan(float distance) =>
        m_Entity.m_HatredTarget is { } target
        && !target.GetIsDead()
        && Vector3.Distance(target.position, m_Entity.position) > distance;

    /// <summary>Once, before all other hooks, and only for an elite.</summary>
    protected virtual void OnElite() { }

    /// <summary>Once, before the list is built. The actor has its model, but no controls yet.</summary>
    protected virtual void OnInitOnce() { }

    /// <summary>Builds the list.</summary>
    protected virtual void OnInit() { }

    /// <summary>The actor is about to die: the place to split, or to fire a last volley.</summary>
    protected virtual void OnDeadBefore() { }

    /// <summary>The actor leaves play. Its attack, its running step and its timers have been stopped.</summary>
    protected virtual void OnAIDeInit() { }

    protected sealed override void OnInit1()
    {
        running = true;
        actionTime = Updater.AliveTime;
        mRoomTime = GameLogic.Random(ShortestRoomDelaySeconds, LongestRoomDelaySeconds);
        if (IsElite)
            OnElite();
        OnInitOnce();
        OnInit();
        if (bReRandom)
            AddActionDelegate(ReRandomAI);
    }

    protected sealed override void OnDeInit()
    {
        if (!running)
            return;
        running = false;
        RemoveAttack();
        RemoveCurrentAction();
        mSeqPool.Clear();
        thunder?.Deinit();
        OnAIDeInit();
    }

    protected override void OnUpdate(float delta)
    {
        if (!CanAct() || CurrentAction is not { } action)
            return;
        if (action.IsEnd)
        {
            Advance();
            action = CurrentAction!;
        }
        action.Tick();
        // The step may have rebuilt the list, or taken the actor out of play.
        if (action.IsEnd && action == CurrentAction)
            Advance();
    }

    protected void ReRandomAI()
    {
        ActionClear();
        OnInit();
        AddActionDelegate(ReRandomAI);
    }

    /// <summary>Calls back after so many seconds, again and again while the actor is in play.</summary>
    protected void Every(float seconds, Action call) => mSeqPool.Get().Wait(seconds).Call(call).Repeat();

    bool CanAct()
    {
        if (Clock.Scale == 0 || !GetIsAlive() || !m_Entity.Node.ActiveInTree || m_Entity.m_EntityData.IsDizzy())
            return false;
        float delay = m_Entity.bDivide || m_Entity.bCall ? SummonDelaySeconds : mRoomTime;
        return !IsDelayTime || Clock.HasPassed(delay, actionTime, Updater.AliveTime);
    }

    /// <summary>A random wait at the head of the list runs in the first pass only, unless it is the whole list.</summary>
    void Advance()
    {
        if (++actionIndex < actionList.Count)
            return;
        foreach (var action in actionList)
            action.Reset();
        actionIndex = actionList is [ActionWaitRandom, _, ..] ? 1 : 0;
    }
}
