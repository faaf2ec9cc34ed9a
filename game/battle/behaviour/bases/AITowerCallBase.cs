namespace Kilnheart;

/// <summary>A tower that summons waves without a limit. A marker flies ahead to where each monster will come up.</summary>
public abstract class AITowerCallBase(int callid, int callcount) : AIBase
{
    /// <summary>Milliseconds from one wave to the next.</summary>
    const int calldelay = 6000;
    const float MarkerFlightSeconds = .25f;
    const float WarningSeconds = 1;
    const float NearestToTower = 2;
    const int MostRedraws = 20;
    const int Quarters = 4;

    readonly List<Node> prevs = [];

    protected override void OnInitOnce()
    {
        if (callid == 0)
            SdkManager.Bugly_Report("AITowerCallBase", Utils.FormatString("{0}.callid == 0", ClassName));
        if (callcount == 0)
            SdkManager.Bugly_Report("AITowerCallBase", Utils.FormatString("{0}.callcount == 0", ClassName));
    }

    protected override void OnInit()
    {
        int leadMs = GameLogic.Random(500, 1500);
        Add(GetActionWait(leadMs), GetActionDelegate(StartWave), GetActionWait(calldelay - leadMs));
    }

    protected override void OnAIDeInit() => RemoveMarkers();

    /// <summary>Who comes as the first, second and so on of a wave.</summary>
    protected virtual int SummonOf(int index) => callid;

    protected void StartWave()
    {
        mSeqPool.Clear();
        RemoveMarkers();
        for (int i = 0; i < callcount; i++)
        {
            var spot = DrawSpot(i % Quarters);
            int summon = SummonOf(i);
            mSeqPool
                .Get()
                .Wait(MarkerFlightSeconds * i)
                .Call(() => SendMarker(spot))
                .Wait(WarningSeconds)
                .Call(() => CallOne(summon, spot));
        }
    }

    Vector3 DrawSpot(int quarter)
    {
        var map = GameLogic.Map;
        var spot = map.RandomPosition(quarter);
        for (int i = 0; i < MostRedraws && !IsFit(spot); i++)
            spot = map.RandomPosition(quarter);
        return spot;

        bool IsFit(Vector3 spot) =>
            Vector3.Distance(spot, m_Entity.position) >= NearestToTower && map.IsEmpty(map.GetRoomXY(spot));
    }

    void SendMarker(Vector3 spot)
    {
        if (GameLogic.EffectGet("Game/PrevEffect/TowerPrev_3057") is not { } marker)
            return;
        marker.Position = m_Entity.position;
        prevs.Add(marker);
        mSeqPool.Add(marker.MoveTo(spot, MarkerFlightSeconds));
    }

    void RemoveMarkers()
    {
        foreach (var marker in prevs)
            GameLogic.EffectCache(marker);
        prevs.Clear();
    }
}
