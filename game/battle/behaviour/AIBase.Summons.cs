namespace Kilnheart;

public abstract partial class AIBase
{
    /// <summary>As a limit of summons: none.</summary>
    protected const int Unlimited = int.MaxValue;

    const int SummonEffect = ConstString.Effect.CallID;
    const int DivideEffect = ConstString.Effect.DivideID;
    const int MostSpotDraws = 30;

    /// <summary>The share of the summoning clip after which the summons appear.</summary>
    const float SummonShare = .4f;

    readonly Dictionary<int, CallData> mCallList = [];

    /// <summary>The limits and counts of one kind of summon. The radii are cells from the summoner.</summary>
    public sealed class CallData(int callid, int alivecount, int count, int percount, int radiusmin, int radiusmax)
    {
        public int CallID => callid;
        public int MaxAliveCount => alivecount;
        public int MaxCount => count;
        public int RadiusMin => radiusmin;
        public int RadiusMax => radiusmax;
        public int CurAliveCount { get; set; }
        public int CurAllCount { get; set; }

        /// <summary>Whether one more may come, besides those that have been thrown and not landed yet.</summary>
        public bool GetCanCall(int inFlight) =>
            CurAliveCount + inFlight < MaxAliveCount && CurAllCount + inFlight < MaxCount;

        /// <summary>How many one summoning brings now.</summary>
        public int GetCallCount() =>
            Math.Min(percount, Math.Min(MaxAliveCount - CurAliveCount, MaxCount - CurAllCount));

        public void AddCall()
        {
            CurAliveCount++;
            CurAllCount++;
        }

        public void RemoveCall() => CurAliveCount--;
    }

    /// <summary>Sets the limits of a kind of summon, and keeps its counts.</summary>
    public void InitCallData(int callid, int alivecount, int count, int percount, int radiusmin, int radiusmax)
    {
        var before = mCallList.GetValueOrDefault(callid);
        mCallList[callid] = new CallData(callid, alivecount, count, percount, radiusmin, radiusmax)
        {
            CurAliveCount = before?.CurAliveCount ?? 0,
            CurAllCount = before?.CurAllCount ?? 0,
        };
    }

    public void InitCallData(CallData data) => mCallList[data.CallID] = data;

    public bool GetCanCall(int callid)
    {
        int inFlight = GameLogic.Release.Bullet.InUse.Count(one => one is BulletCallBase && one.m_Entity == m_Entity);
        return mCallList.GetValueOrDefault(callid)?.GetCanCall(inFlight) == true;
    }

    public int GetCallCount(int callid) => mCallList.GetValueOrDefault(callid)?.GetCallCount() ?? 0;

    public int GetAliveCount(int callid) => mCallList.GetValueOrDefault(callid)?.CurAliveCount ?? 0;

    public void AddCallCount(int callid) => mCallList.GetValueOrDefault(callid)?.AddCall();

    public void RemoveCallCount(int callid) => mCallList.GetValueOrDefault(callid)?.RemoveCall();

    /// <summary>One of its summons has left play, at this place.</summary>
    public void RemoveCall(int entityId, Vector3 deadpos)
    {
        RemoveCallCount(entityId);
        if (IsCallStand(entityId))
            GameLogic.Map.CallPositionRecover(deadpos);
    }

    /// <summary>Brings the summon that a thrown bullet has carried, and counts it.</summary>
    public void CallOne(Vector3 pos, bool showeffect = true)
    {
        if (CallOneInternal(m_Entity.CallID, pos, showeffect) != null)
            AddCallCount(m_Entity.CallID);
    }

    /// <summary>Brings one summon, and does not count it.</summary>
    public void CallOne(int callid, Vector3 pos) => CallOneInternal(callid, pos, showcalleffect: true);

    public void DeadBefore() => OnDeadBefore();

    /// <summary>Takes the actor out of play, and flings pieces out evenly from where it stood.</summary>
    public void Divide(int entityid, int count)
    {
        var place = m_Entity.position;
        m_Entity.PlayEffect(DivideEffect);
        if (m_Entity.IsWholeBoss)
            m_Entity.PlayDeathPuff();
        GameLogic.Entities.Remove(m_Entity);
        for (int i = 0; i < Math.Max(1, count); i++)
        {
            if (GameLogic.Map.CreateDivideEntity(m_Entity, entityid, place.X, place.Z) is not { } piece)
                continue;
            piece.DivideID = m_Entity.DivideID;
            if (count < 2)
                continue;
            float angle = -180 + i * 360f / count;
            piece.DivideAction(MathQel.Cos(angle), MathQel.Sin(angle));
        }
    }

    /// <summary>The summoning clip, during which as many appear as the limits allow.</summary>
    protected ActionSequence GetActionCall(int entityId) => GetActionCallInternal(entityId, Call);

    /// <summary>The summoning clip with a summoning of the script's own, which is given the id.</summary>
    protected ActionSequence GetActionCallInternal(int entityId, Action<int> call)
    {
        float seconds = m_Entity.m_AniCtrl.GetAnimationTime(AnimationCtrlBase.Call);
        return When(
            GetIsAlive,
            GetActionDelegate(() => m_Entity.m_AniCtrl.SendEvent(AnimationCtrlBase.Call)),
            new ActionWait { waitTime = seconds * SummonShare },
            new ActionCall(entityId, call),
            new ActionWait { waitTime = seconds * (1 - SummonShare) }
        );
    }

    /// <summary>Appends the throw of a summon with this bullet; nothing where no cell is free for it.</summary>
    protected void AddActionAddCall(int entityId, int bulletid)
    {
        if (!mCallList.TryGetValue(entityId, out var data) || GetRandomCall(data) is not { } spot)
            return;
        Add(
            GetActionDelegate(() => m_Entity.SetCallID(entityId, spot)),
            GetActionRotateToPos(spot),
            GetActionAttack(bulletid, rotate: false)
        );
    }

    protected void Call(int entityId)
    {
        if (!mCallList.TryGetValue(entityId, out var data))
            return;
        for (int left = data.GetCallCount(); left > 0; left--)
            if (GetRandomCall(data) is { } spot && CallOneInternal(entityId, spot, showcalleffect: true) != null)
                data.AddCall();
    }

    protected EntityMonsterBase? CallOneInternal(int callid, Vector3 pos, bool showcalleffect)
    {
        if (callid == 0)
        {
            Log.Once($"{ClassName} summons nobody: its summon id is 0.");
            return null;
        }
        if (GameLogic.Map.CreateEntityCall(callid, pos.X, pos.Z) is not { } summon)
            return null;
        if (showcalleffect)
            GameLogic.PlayEffect(SummonEffect, pos.AtHeight(0));
        summon.SetParent(m_Entity);
        return summon;
    }

    /// <summary>A summon that never moves holds its cell, so that no other is put there.</summary>
    static bool IsCallStand(int entityid) =>
        LocalModelManager.Instance.Character_Char.GetBeanById(entityid) is { Speed: 0 };

    /// <summary>A free cell for a summon, if one is found.</summary>
    Vector3? GetRandomCall(CallData data)
    {
        var map = GameLogic.Map;
        bool stands = IsCallStand(data.CallID);
        for (int draw = 0; draw < MostSpotDraws; draw++)
        {
            var spot = Vector3.Zero;
            if (!stands)
                map.RandomItemSides(m_Entity, data.RadiusMin, data.RadiusMax, out spot.X, out spot.Z);
            else if (!map.RandomCallSide(m_Entity, data.RadiusMin, data.RadiusMax, out spot.X, out spot.Z))
                return null;
            if (map.IsFree(spot))
                return spot;
            if (stands)
                map.CallPositionRecover(spot);
        }
        return null;
    }
}
