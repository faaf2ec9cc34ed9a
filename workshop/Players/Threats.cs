using System.Numerics;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>What a player sees coming: bullets, monsters, marks on the ground and traps, each going on as it goes now.</summary>
sealed class Threats
{
    const float HeroRadius = .35f;
    const float BulletRadius = .3f;
    const float MarkRadius = 1;
    const float TrapRadius = .55f;
    const float HighestHarmfulBullet = 2;

    /// <summary>How far from a threat's edge the hero begins to feel uneasy.</summary>
    const float Margin = .35f;
    const float MonsterMargin = .8f;
    const float TimeStep = .08f;

    readonly record struct Threat(Vector3 Position, Vector3 Velocity, float Radius, float Margin);

    readonly List<Threat> seen = [];
    Dictionary<Node, Vector3> placesNow = [];
    Dictionary<Node, Vector3> placesBefore = [];
    List<GoodsBase> goods = [];
    double lookTime;
    float sinceLastLook;

    public List<Vector3> Traps { get; } = [];

    /// <summary>Traps stay while their room does, so they are searched for only now and then.</summary>
    public void FindTraps() =>
        goods = World.GetAll<GoodsBase>().FindAll(good => good is Goods1003 or Goods1004 or Goods1005 or Goods2001);

    /// <param name="reactionSeconds">Younger shots are not noticed yet.</param>
    public void Look(float reactionSeconds)
    {
        sinceLastLook = (float)(Clock.Time - lookTime);
        lookTime = Clock.Time;
        (placesBefore, placesNow) = (placesNow, placesBefore);
        placesNow.Clear();
        seen.Clear();
        Traps.Clear();
        foreach (var monster in GameLogic.Entities.GetEntities())
            if (!GameLogic.IsHeroTeam(monster) && monster.GetMeshShow() && monster.GetColliderEnable())
                Add(monster.Node, monster.GetCollidersSize(), MonsterMargin);
        foreach (var bullet in GameLogic.Release.Bullet.InUse)
            if (bullet.bInit && bullet.Age >= reactionSeconds && bullet.Team != GameLogic.GetTeam(GameLogic.Self))
                AddBullet(bullet);
        foreach (var trap in goods)
        {
            if (!trap.Exists())
                continue;
            Traps.Add(trap.Node.Position);
            Add(trap.Node, TrapRadius, margin: .1f);
        }
    }

    /// <summary>How bad it is to go on like this for so long: 0 is safe, 1 about one sure hit. What is soon counts more.</summary>
    public float Danger(Vector3 from, Vector3 velocity, float walkSeconds, float seconds)
    {
        float sum = 0;
        foreach (var threat in seen)
        {
            float worst = 0;
            for (float t = TimeStep; t <= seconds; t += TimeStep)
            {
                var hero = from + velocity * Math.Min(t, walkSeconds);
                float gap = (threat.Position + threat.Velocity * t - hero).Length() - threat.Radius - HeroRadius;
                float nearness = 1 - gap / threat.Margin;
                if (nearness > 0)
                    worst += Math.Min(nearness, 2) * (1 - t / (2 * seconds)) * TimeStep / seconds * 3;
            }
            sum += worst;
        }
        return sum;
    }

    void AddBullet(BulletBase bullet)
    {
        if (bullet.mark is { Node.Active: true } mark)
            seen.Add(new Threat(mark.Node.Position with { Y = 0 }, Vector3.Zero, MarkRadius, Margin));
        else if (bullet.Node.Position.Y < HighestHarmfulBullet)
            seen.Add(
                new Threat(bullet.Node.Position with { Y = 0 }, bullet.Velocity with { Y = 0 }, BulletRadius, Margin)
            );
    }

    void Add(Node node, float radius, float margin)
    {
        var position = node.Position with { Y = 0 };
        placesNow[node] = position;
        bool known = placesBefore.TryGetValue(node, out var before) && sinceLastLook > 0;
        seen.Add(new Threat(position, known ? (position - before) / sinceLastLook : Vector3.Zero, radius, margin));
    }
}
