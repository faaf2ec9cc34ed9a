using System.Numerics;
using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>
/// Watches how the monsters of a running fight move, and notes who runs on the spot, who trembles, who stands inside
/// another, who runs against the same thing again and again, and who stands about although it could go on.
/// </summary>
public sealed class MotionWatch
{
    public const string Trembles = "trembles";

    /// <param name="Second">When it began.</param>
    public readonly record struct Fault(string Text, float Second);

    const float LongestRunOnTheSpot = 4;
    const float SpotRadius = .4f;

    /// <summary>Whoever has stood for so long begins a new run.</summary>
    const float PauseSeconds = .35f;

    /// <summary>In one second, around one spot.</summary>
    const int MostTurns = 6;
    const float TurnDegrees = 80;
    const float LongestOverlap = 1;

    /// <summary>So often somebody may run into something at one place, with no longer break in between.</summary>
    const int MostTries = 4;
    const float TriesRadius = 2;
    const float LongestBreak = 5;

    /// <summary>Nobody walks at more than twice its speed.</summary>
    const float LeastCharge = 2.1f;

    /// <summary>In a whole fight.</summary>
    const float LongestHeld = 8;

    /// <summary>Whoever is this near to another one touches it.</summary>
    const float TouchGap = .1f;

    /// <summary>Longer than anybody rests between two steps or shots.</summary>
    const float LongestRest = 6;

    /// <summary>Longer than a boss who roams the room attacks from one spot.</summary>
    const float LongestStay = 25;
    const float RoamDistance = 3;
    const float NewShotSeconds = .1f;

    /// <summary>Whoever is this near to the hero presses on it, and need not get any further.</summary>
    const float HeroDistance = .4f;

    readonly Dictionary<EntityBase, Track> tracks = [];
    readonly HashSet<string> known = [];
    readonly HashSet<EntityBase> shooters = [];
    float now;

    public List<Fault> Faults { get; } = [];

    sealed class Track(EntityBase monster)
    {
        public Vector3 Spot = monster.position;
        public float RunSeconds;
        public float StandSeconds;

        public float Facing = monster.eulerAngles.Y;
        public float Aim = monster.m_AttackCtrl.GetHeroRotate();
        public Vector3 TurnSpot = monster.position;
        public float TurnsSince;
        public int Turns;

        public float OverlapSeconds;

        public Vector3 TriesSpot = monster.position;
        public float LastTry;
        public int Tries;
        public bool Held;
        public float HeldSeconds;

        public readonly Vector3 Start = monster.position;
        public Vector3 StaySpot = monster.position;
        public float StaySeconds;
        public float RestSeconds;
        public bool Roams;
    }

    /// <summary>Once after each step.</summary>
    public void Look()
    {
        float delta = Clock.Delta;
        now += delta;
        shooters.Clear();
        foreach (var bullet in GameLogic.Release.Bullet.InUse)
            if (bullet.Age < NewShotSeconds && bullet.m_Entity is { } shooter)
                shooters.Add(shooter);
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
            WatchStay(monster, track, delta);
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
        && Neighbours(monster) == 0
        && monster.GapTo(GameLogic.Self!) > HeroDistance;

    void WatchTurns(EntityBase monster, Track track)
    {
        float aim = monster.m_AttackCtrl.GetHeroRotate();
        if (
            Ballistics.AngleBetween(monster.eulerAngles.Y, track.Facing) > TurnDegrees
            || Ballistics.AngleBetween(aim, track.Aim) > TurnDegrees
        )
            track.Turns++;
        track.Facing = monster.eulerAngles.Y;
        track.Aim = aim;
        if (track.Turns > MostTurns)
            Note(monster, Trembles, now - track.TurnsSince);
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
        bool held =
            monster.m_MoveCtrl.GetMoving()
            && monster.m_MoveCtrl.Obstacles.IsHeldUp
            && !Charges(monster)
            && monster.GapTo(GameLogic.Self!) > HeroDistance;
        if (held && Neighbours(monster) == 0)
            track.HeldSeconds += Clock.Delta;
        if (track.HeldSeconds > LongestHeld)
            Note(monster, "often runs against something", LongestBreak);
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

    /// <summary>Whoever charges may run into things: that is when one can hit it.</summary>
    static bool Charges(EntityBase monster) =>
        monster.m_MoveCtrl.MoveDirection.Length() > LeastCharge * monster.m_EntityData.GetSpeed();

    /// <summary>Whoever has no speed or has reached the hero need not go anywhere.</summary>
    void WatchStay(EntityBase monster, Track track, float delta)
    {
        bool mayStay = monster.m_EntityData.GetSpeed() <= 0 || monster.GapTo(GameLogic.Self!) < TriesRadius;
        bool leaves = Distance(monster, track.StaySpot) > SpotRadius;
        bool rests = monster.mAniCtrlBase.IsCurrentState(AnimationCtrlBase.Idle) && !shooters.Contains(monster);
        track.Roams |= Distance(monster, track.Start) > RoamDistance;
        track.RestSeconds = rests && !leaves && !mayStay ? track.RestSeconds + delta : 0;
        track.StaySeconds = leaves || mayStay ? 0 : track.StaySeconds + delta;
        if (leaves)
            track.StaySpot = monster.position;
        if (track.RestSeconds > LongestRest)
            Note(monster, "stands about", LongestRest);
        if (
            track.StaySeconds > LongestStay
            && track.Roams
            && monster.Type == EntityType.Boss
            && Neighbours(monster) == 0
        )
            Note(monster, "no longer leaves its place", LongestStay);
    }

    static int Neighbours(EntityBase monster) =>
        GameLogic.Entities.GetEntities().Count(one => one != monster && Touches(monster, one));

    static bool Touches(EntityBase monster, EntityBase other) =>
        monster.GetColliderEnable()
        && other.GetColliderEnable()
        && !monster.StandsFast
        && !other.StandsFast
        && monster.GapTo(other) < TouchGap;

    static float Distance(EntityBase monster, Vector3 point) => Ballistics.GroundDistance(monster.position, point);

    /// <summary>Each kind of monster counts once for each fault.</summary>
    void Note(EntityBase monster, string what, float forSeconds)
    {
        string text = $"{monster.ClassID} {what}";
        if (known.Add(text))
            Faults.Add(new($"{text} at {monster.position.X:0.0}, {monster.position.Z:0.0}", now - forSeconds));
    }
}
