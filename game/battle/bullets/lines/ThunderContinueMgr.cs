/*
 * Runs a timed series of strikes and gives the caller a handle to stop it. GetThunderContinue
 * schedules the whole series at once, each strike as its own sequence that first sends a mark to a
 * spot and later fires the bullet there. The handle holds the sequences and the marks now showing;
 * Remove takes a mark away both when its strike falls and on Deinit.
 */
namespace Kilnheart;

/// <summary>A series of thunder strikes around the room, each announced by a mark that flies out from the caster.</summary>
public static class ThunderContinueMgr
{
    const float WarningSeconds = 1.4f;
    const float NearestToCaster = 2;
    const int MostRedraws = 20;
    const int Quarters = 4;

    public sealed class ThunderContinueData
    {
        public required EntityBase entity;
        public int bulletid;
        public int count;

        /// <summary>Seconds from one strike to the next.</summary>
        public float delay;
        public float prev_scale = 1;
        public string prev_effect = "Game/PrevEffect/BulletPrev_1083";
    }

    /// <summary>The handle to a running series.</summary>
    public sealed class ThunderContinueReceive
    {
        internal readonly SequencePool Strikes = new();
        internal readonly List<Node> Marks = [];

        /// <summary>Cancels the strikes that are still to come, and takes their marks away.</summary>
        public void Deinit()
        {
            Strikes.Clear();
            while (Marks.Count > 0)
                Remove(Marks[^1]);
        }

        internal void Remove(Node mark)
        {
            Marks.Remove(mark);
            // Ends the flight before the mark goes to the cache, or the tween could go on moving a
            // node that is in use again.
            Tweens.Kill(mark);
            GameLogic.EffectCache(mark);
        }
    }

    public static ThunderContinueReceive GetThunderContinue(ThunderContinueData data)
    {
        var series = new ThunderContinueReceive();
        for (int i = 0; i < data.count; i++)
            ScheduleStrike(series, data, i);
        return series;
    }

    static void ScheduleStrike(ThunderContinueReceive series, ThunderContinueData data, int index)
    {
        Vector3 spot = default;
        Node mark = null!;
        // With a delay of 0.5, index 3 is announced after 1.5 seconds and strikes at 2.9. Both
        // steps share this call's own spot and mark, so overlapping strikes don't mix.
        series.Strikes.Get().Wait(data.delay * index).Call(Announce).Wait(WarningSeconds).Call(Strike);

        void Announce()
        {
            spot = DrawSpot(index % Quarters, data.entity.position);
            mark = GameLogic.EffectGet(data.prev_effect)!;
            mark.Position = data.entity.position.AtHeight(0);
            mark.LocalScale = new(data.prev_scale);
            mark.MoveTo(spot, data.delay);
            series.Marks.Add(mark);
        }

        void Strike()
        {
            series.Remove(mark);
            GameLogic.Release.Bullet.CreateBullet(data.entity, data.bulletid, spot, 0);
        }
    }

    static Vector3 DrawSpot(int quarter, Vector3 caster)
    {
        var map = GameLogic.Map;
        var spot = map.RandomPosition(quarter);
        // After 20 redraws the last spot stands, even within 2 units of the caster, so the loop
        // ends in a small room too.
        for (int i = 0; i < MostRedraws && Vector3.Distance(spot, caster) < NearestToCaster; i++)
            spot = map.RandomPosition(quarter);
        return spot;
    }
}
