using System.Numerics;
using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>
/// Watches how the monsters of a running fight move, and notes who runs on the spot, who trembles, who stands inside
/// another, who runs against the same thing again and again, and who presses on in a heap.
/// </summary>
public sealed class MotionWatch
{
    public readonly record struct Fault(string Text, float Second);

    const float LongestRunOnTheSpot = 4;
    const float SpotRadius = .4f;

    /// <summary>Whoever has stood for so long begins a new run.</summary>
    const float PauseSeconds = .5f;

    /// <summary>In one second, around one spot.</summary>
    const int MostTurns = 6;
    const float TurnDegrees = 80;
    const float LongestOverlap = 1;

    /// <summary>So often somebody may run into something at one place, with no longer break in between.</summary>
    const int MostTries = 4;
    const float TriesRadius = 2;
    const float LongestBreak = 5;

    /// <summary>Whoever touches three others is in a heap.</summary>
    const float LongestHeap = 3;
    const float HeapGap = .1f;
    const int HeapNeighbours = 3;

    /// <summary>Whoever is this near to the hero presses on it, and need not get any further.</summary>
    const float HeroDistance = .2f;

    readonly Dictionary<EntityBase, Track> tracks = [];
    readonly HashSet<string> known = [];
    float now;

    public List<Fault> Faults { get; } = [];

    sealed class Track(EntityBase monster)
    {
        public Vector3 Spot = monster.position;
        public float RunSeconds;
        public float StandSeconds;

        public float Facing = monster.eulerAngles.Y;
        public Vector3 TurnSpot = monster.position;
        public float TurnsSince;
        public int Turns;

        public float OverlapSeconds;

        public Vector3 TriesSpot = monster.position;
        public float LastTry;
        public int Tries;
        public bool Held;

        public float HeapSeconds;
    }

    /// <summary>Once after each step.</summary>
    public void Look()
    {
        float delta = Clock.Delta;
        now += delta;
        foreach (var monster in GameLogic.Entities.GetEntities())
        {
            if (monster.GetIsDead() || GameLogic.IsHeroTeam(monster))
                continue;
            if (!tracks.TryGetValue(monster, out var track))
                tracks[monster] = track = new(monster);
            WatchRun(monster, track, delta);
            WatchTurns(monster, track);
            WatchOverlap(monster, track, delta);
            WatchTries(monster, track);
            WatchHeap(monster, track, delta);
        }
    }

    void WatchRun(EntityBase monster, Track track, float delta)
    {
        track.StandSeconds = Runs(monster) ? 0 : track.StandSeconds + delta;
        track.RunSeconds += delta;
        if (track.StandSeconds > PauseSeconds || Distance(monster, track.Spot) > SpotRadius)
        {
            track.Spot = monster.position;
            track.RunSeconds = 0;
        }
        if (track.RunSeconds > LongestRunOnTheSpot)
            Note(monster, "runs on the spot", LongestRunOnTheSpot);
    }

    /// <summary>Flyers hover, and so may stay where they are.</summary>
    static bool Runs(EntityBase monster) =>
        monster.m_MoveCtrl.GetMoving()
        && monster.m_MoveCtrl.MoveDirection != Vector3.Zero
        && !monster.GetFlying()
        && !monster.m_EntityData.IsDizzy()
        && monster.GapTo(GameLogic.Self!) > HeroDistance;

    void WatchTurns(EntityBase monster, Track track)
    {
        if (Ballistics.AngleBetween(monster.eulerAngles.Y, track.Facing) > TurnDegrees)
            track.Turns++;
        track.Facing = monster.eulerAngles.Y;
        if (track.Turns > MostTurns)
            Note(monster, "trembles", now - track.TurnsSince);
        if (now - track.TurnsSince < 1 && Distance(monster, track.TurnSpot) < 1)
            return;
        track.TurnSpot = monster.position;
        track.TurnsSince = now;
        track.Turns = 0;
    }

    void WatchOverlap(EntityBase monster, Track track, float delta)
    {
        var other = GameLogic.Entities.GetEntities().Find(one => one != monster && StandsInside(monster, one));
        track.OverlapSeconds = other == null ? 0 : track.OverlapSeconds + delta;
        if (track.OverlapSeconds > LongestOverlap)
            Note(monster, $"stands inside {other!.ClassID}", LongestOverlap);
    }

    static bool StandsInside(EntityBase monster, EntityBase other) =>
        monster.GetColliderEnable()
        && other.GetColliderEnable()
        && Math.Abs(monster.position.Y - other.position.Y) < 1
        && monster.GapTo(other) < -Math.Min(monster.GetBodyRadius(), other.GetBodyRadius());

    void WatchTries(EntityBase monster, Track track)
    {
        bool held = monster.m_MoveCtrl.Obstacles.IsHeldUp && monster.GapTo(GameLogic.Self!) > TriesRadius;
        bool tries = held && !track.Held;
        track.Held = held;
        if (!tries || Neighbours(monster) > 0)
            return;
        if (now - track.LastTry > LongestBreak || Distance(monster, track.TriesSpot) > TriesRadius)
        {
            track.TriesSpot = monster.position;
            track.Tries = 0;
        }
        track.LastTry = now;
        if (++track.Tries > MostTries)
            Note(monster, "runs against the same thing again and again", LongestBreak);
    }

    void WatchHeap(EntityBase monster, Track track, float delta)
    {
        bool isInHeap = Neighbours(monster) >= HeapNeighbours;
        track.HeapSeconds = Math.Max(0, track.HeapSeconds + (isInHeap ? delta : -delta));
        if (track.HeapSeconds > LongestHeap)
            Note(monster, "presses on in a heap", LongestHeap);
    }

    static int Neighbours(EntityBase monster) =>
        GameLogic.Entities.GetEntities().Count(one => one != monster && Touches(monster, one));

    static bool Touches(EntityBase monster, EntityBase other) =>
        monster.GetColliderEnable()
        && other.GetColliderEnable()
        && !monster.StandsFast
        && !other.StandsFast
        && monster.GapTo(other) < HeapGap;

    static float Distance(EntityBase monster, Vector3 point) => Ballistics.GroundDistance(monster.position, point);

    /// <summary>Each kind of monster counts once for each fault.</summary>
    void Note(EntityBase monster, string what, float forSeconds)
    {
        string text = $"{monster.ClassID} {what}";
        if (known.Add(text))
            Faults.Add(new($"{text} at {monster.position.X:0.0}, {monster.position.Z:0.0}", now - forSeconds));
    }
}
