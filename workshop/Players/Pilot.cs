using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Engine.Physics;
using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>
/// Steers the hero with W A S D. It stands and shoots while that is safe, steps aside when it is not, visits whoever
/// waits in a cleared room, and walks through the door.
/// </summary>
public sealed class Pilot
{
    const float ForesightSeconds = .64f;
    const float StepAsideSeconds = .35f;
    const float HeroRadius = .28f;
    const float SearchSeconds = .5f;

    /// <summary>What its plan is worth, against the danger of one sure hit.</summary>
    const float PlanWeight = .25f;

    /// <summary>So much better must another way be, or it would dither.</summary>
    const float Stubbornness = .04f;

    /// <summary>With no monster hurt for this long it looks for a better place.</summary>
    const float PatienceSeconds = 5;

    /// <summary>Whoever has not reached the open door after so long hangs on something, and tries another way.</summary>
    const float LostSeconds = 40;
    const float DetourSeconds = 1.5f;
    const float LapseSeconds = .9f;
    const float LongestVisitSeconds = 12;

    static readonly Vector2[] moves =
    [
        Vector2.Zero,
        new(0, 1),
        new(1, 1),
        new(1, 0),
        new(1, -1),
        new(0, -1),
        new(-1, -1),
        new(-1, 0),
        new(-1, 1),
    ];

    readonly Threats threats = new();
    readonly Routes routes = new();
    readonly Dictionary<Node, double> visitStarts = [];
    readonly Random whim = new(1);
    Vector3 detour;
    double detourEndTime;
    double lapseEndTime;
    bool isInLapse;
    bool hasFoes;
    Vector2 held;
    Node? figure;
    Node? door;
    double searchTime = double.NegativeInfinity;
    double progressTime;
    (int Room, long MonsterHealth) progress;

    /// <summary>Whether it walks up to angels, merchants and their like.</summary>
    public bool Visits { get; set; } = true;

    public Reflexes Reflexes { get; set; } = Reflexes.Sharp;

    /// <summary>Everybody finds the door: slow reflexes show in fights only.</summary>
    public int FramesBetweenGlances => (hasFoes ? Reflexes : Reflexes.Sharp).FramesBetweenGlances;

    /// <summary>Looks at the room and holds the keys for the next moment.</summary>
    public void Steer(EntityHero hero)
    {
        if (Clock.Time - searchTime > SearchSeconds)
            SearchRoom();
        threats.Look(Reflexes.ReactionSeconds);
        hasFoes = NearestMonster(hero) != null;
        LetMindWander();
        WatchProgress();
        var from = hero.position with { Y = 0 };
        var way = Goal(hero) is { } goal ? routes.Next(from, goal, threats.Traps) with { Y = 0 } - from : Vector3.Zero;
        Hold(moves.MinBy(move => Cost(hero, move, way)));
    }

    public void LetGo() => Hold(Vector2.Zero);

    void LetMindWander()
    {
        if (Reflexes.Lapses == 0 || Clock.Time < lapseEndTime)
            return;
        isInLapse = whim.NextDouble() < Reflexes.Lapses;
        lapseEndTime = Clock.Time + LapseSeconds;
    }

    void WatchProgress()
    {
        long health = GameLogic.Entities.GetEntities().Sum(monster => monster.m_EntityData.CurrentHP);
        var now = (GameLogic.Release.Mode.GetCurrentRoomID(), health);
        if (now != progress)
            progressTime = Clock.Time;
        progress = now;
    }

    /// <summary>The longer nothing has moved on, the less it minds danger.</summary>
    float Cost(EntityHero hero, Vector2 move, Vector3 wantedWay)
    {
        var from = hero.position with { Y = 0 };
        var velocity = Vector3.Zero;
        float walkSeconds = 0;
        if (move != Vector2.Zero)
        {
            var unit = Vector2.Normalize(move);
            velocity = new Vector3(unit.X, 0, unit.Y * GameLogic.RoomScaleZ) * hero.m_EntityData.GetSpeed();
            walkSeconds = FreeSeconds(from, velocity);
        }
        float danger = isInLapse && hasFoes ? 0 : threats.Danger(from, velocity, walkSeconds, ForesightSeconds);
        float daring = 1 + (float)(Clock.Time - progressTime) / PatienceSeconds;
        return danger / (daring * daring)
            - PlanWeight * Agreement(velocity, walkSeconds, wantedWay)
            - (move == held ? Stubbornness : 0);
    }

    /// <summary>From 1, just what it wants, to -1.</summary>
    static float Agreement(Vector3 velocity, float walkSeconds, Vector3 wantedWay)
    {
        if (wantedWay == Vector3.Zero)
            return velocity == Vector3.Zero ? 1 : 0;
        if (velocity == Vector3.Zero)
            return 0;
        float along = Vector3.Dot(Vector3.Normalize(velocity), Vector3.Normalize(wantedWay));
        bool isBlocked = walkSeconds < .03f;
        return isBlocked ? Math.Min(along, 0) : along * Math.Abs(along);
    }

    static float FreeSeconds(Vector3 from, Vector3 velocity)
    {
        float speed = velocity.Length();
        var body = Form.Ball(from + Vector3.UnitY * HeroRadius, HeroRadius);
        bool isOverObstacle = !GameLogic.Map.IsEmpty(GameLogic.Map.GetRoomXY(from));
        int walls = isOverObstacle ? 1 << LayerManager.MapOutWall : LayerManager.MapAllInt;
        return Space.Cast(body, velocity, speed * StepAsideSeconds, walls, out var wall)
            ? wall.Distance / speed
            : StepAsideSeconds;
    }

    /// <summary>Where it wants to be; none to stand where it is.</summary>
    Vector3? Goal(EntityHero hero)
    {
        if (NearestMonster(hero) is { } monster)
            return Detour() ?? (HasGoodShot(hero) ? null : monster.position);
        if (figure.Exists())
            return figure.Position;
        if (door.Exists() && door.ActiveInTree)
            return (Clock.Time - progressTime > LostSeconds ? Detour() : null) ?? door.Position;

        // Waves wait until the hero comes in.
        return hero.position.Z < -GameLogic.Map.height / 2f ? Vector3.Zero : null;
    }

    static EntityBase? NearestMonster(EntityHero hero) =>
        GameLogic
            .Entities.GetEntities()
            .Where(monster => !GameLogic.IsHeroTeam(monster) && !monster.GetIsDead())
            .MinBy(monster => Vector3.DistanceSquared(monster.position, hero.position));

    /// <summary>Another place to try, for a while after its patience has run out.</summary>
    Vector3? Detour()
    {
        if (Clock.Time - Math.Max(progressTime, detourEndTime) > PatienceSeconds)
        {
            var map = GameLogic.Map;
            detour = map.GetWorldPosition(map.GetNearestEmpty(new(whim.Next(map.width), whim.Next(map.height))));
            detourEndTime = Clock.Time + DetourSeconds;
        }
        return Clock.Time < detourEndTime ? detour : null;
    }

    static bool HasGoodShot(EntityHero hero)
    {
        var target = GameLogic.Entities.FindTargetInCamera(hero);
        float range = hero.m_Weapon?.m_Data.Distance ?? 0;
        return target != null
            && GameLogic.GetCanHit(hero, target)
            && Ballistics.GroundDistance(target.position, hero.position) < range;
    }

    void SearchRoom()
    {
        searchTime = Clock.Time;
        threats.FindTraps();
        var colliders = GameNode.m_Battle.GetAllBelow<Collider>();
        door = colliders.Find(one => one.Node.Tag == "Map_Door")?.Node;
        figure = Visits ? colliders.Find(IsWaitingFigure)?.Node : null;
    }

    bool IsWaitingFigure(Collider collider)
    {
        if (collider.Node.Get<EventWindowCtrl>() is not { IsWaiting: true })
            return false;
        visitStarts.TryAdd(collider.Node, Clock.Time);
        return Clock.Time - visitStarts[collider.Node] < LongestVisitSeconds;
    }

    void Hold(Vector2 move)
    {
        Switch(Keys.A, held.X < 0, move.X < 0);
        Switch(Keys.D, held.X > 0, move.X > 0);
        Switch(Keys.S, held.Y < 0, move.Y < 0);
        Switch(Keys.W, held.Y > 0, move.Y > 0);
        held = move;
    }

    static void Switch(Keys key, bool before, bool now)
    {
        if (now && !before)
            Controls.PressKey(key);
        else if (before && !now)
            Controls.ReleaseKey(key);
    }
}
