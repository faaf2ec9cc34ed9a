/*
 * Each pass waits briefly, starts a wave and waits out the rest. A wave draws every spot up front,
 * then queues for each monster a marker and, a second later, its summoning. Markers stay listed
 * until the next wave or OnAIDeInit hands them back.
 */
namespace Kilnheart;

/// <summary>
/// A tower that summons these monsters in every wave, without a limit. A marker flies ahead to where each will come up.
/// </summary>
public abstract class AITowerCallBase(params int[] callids) : AIBase
{
    /// <summary>Milliseconds from one wave to the next.</summary>
    const int WaveMs = 6000;
    const float MarkerFlightSeconds = .25f;
    const float WarningSeconds = 1;
    const float NearestToTower = 2;
    const int MostRedraws = 20;
    const int Quarters = 4;

    readonly List<Node> markers = [];

    protected override void OnInitOnce()
    {
        if (callids.Contains(0))
            SdkManager.Bugly_Report("AITowerCallBase", Utils.FormatString("{0}.callid == 0", ClassName));
        if (callids.Length == 0)
            SdkManager.Bugly_Report("AITowerCallBase", Utils.FormatString("{0}.callcount == 0", ClassName));
    }

    protected override void OnInit()
    {
        int leadMs = GameLogic.Random(500, 1500);
        // The two waits add up to WaveMs whatever the lead, for example 800 + 5200.
        Add(GetActionWait(leadMs), GetActionDelegate(StartWave), GetActionWait(WaveMs - leadMs));
    }

    protected override void OnAIDeInit() => RemoveMarkers();

    protected void StartWave()
    {
        mSeqPool.Clear();
        RemoveMarkers();
        for (int i = 0; i < callids.Length; i++)
        {
            var spot = DrawSpot(i % Quarters);
            // Copied, because the delayed call would otherwise read i after the loop, past the end
            // of callids.
            int summon = callids[i];
            // With three ids, markers leave at 0, .25 and .5 s, and monsters follow at 1, 1.25 and
            // 1.5 s.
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
        // After 21 draws in all, the last spot is taken even if unfit.
        for (int i = 0; i < MostRedraws && !IsFit(spot); i++)
            spot = map.RandomPosition(quarter);
        return spot;

        bool IsFit(Vector3 spot) => Vector3.Distance(spot, m_Entity.position) >= NearestToTower && map.IsFree(spot);
    }

    void SendMarker(Vector3 spot)
    {
        // Without a marker the summoning still comes, being queued separately.
        if (GameLogic.EffectGet("Game/PrevEffect/TowerPrev_3057") is not { } marker)
            return;
        marker.Position = m_Entity.position;
        markers.Add(marker);
        mSeqPool.Add(marker.MoveTo(spot, MarkerFlightSeconds));
    }

    void RemoveMarkers()
    {
        markers.ForEach(GameLogic.EffectCache);
        // Emptied so that no marker is handed back twice.
        markers.Clear();
    }
}
