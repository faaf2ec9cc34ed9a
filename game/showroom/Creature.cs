using Engine.Animation;
using Engine.Audio;
using Engine.Drawing;
using Engine.Interface;
using Engine.Physics;

namespace Kilnheart.Showroom;

/// Wanders, flinches when it is hit, falls, and comes back after a while.
public sealed class Creature : Component
{
    const float Life = 100, Away = 4;
    static Sound? fall;
    /// Who lives here, and how fast each one walks: boar, mushroom, flower, ghost, slime, bat, hare, furnace, bee, hound, spider, candle.
    public static readonly (string Model, float Speed)[] Kinds =
    [
        ("3001", 1.5f), ("3003", 0), ("3004", 0), ("3005", 1), ("3008", 1.1f), ("3012", 1.6f),
        ("3015", 1.2f), ("3025", .7f), ("3033", 1.8f), ("3055", 1), ("3084", 1.3f), ("3097", 0)
    ];

    Showroom room = null!;
    Body body = null!;
    ClipPlayer clips = null!;
    HealthBar bar = null!;
    float speed, heading, wait, life = Life, size, fallen;

    public bool Alive => life > 0;

    public static Creature Make(Showroom room, Vector3 at, int number)
    {
        var (kind, speed) = Kinds[number % Kinds.Length];
        var node = new Node(kind + number, room.Node) { LocalPosition = at, Layer = Layers.Number("Player") };
        var body = node.Add<Body>(b => b.Model = "creatures/" + kind);
        node.Add<PhysicalBody>();
        node.Add<CapsuleCollider>(c => { c.Radius = .35f; c.Height = 1.2f; c.Centre = new(0, .6f, 0); });
        foreach (var layer in (string[])["Entity2MapOutWall", "Entity2Stone"])
            new Node(layer, node) { Layer = Layers.Number(layer) }.Add<SphereCollider>(c => { c.Radius = .35f; c.Centre = new(0, .5f, 0); });
        return node.Add<Creature>(c =>
        {
            (c.room, c.body, c.speed, c.size) = (room, body, speed, number % 13 == 12 ? 1.5f : 1);
            c.clips = body.Root!.Add<ClipPlayer>(p => p.First = speed > 0 ? "Run" : "Idle");
        });
    }

    protected override void Created()
    {
        Node.LocalScale = new(size);
        bar = HealthBar.Make(Node, body.Clay.Mesh(Engine.Clay.Detail.Battle).High.Y + .25f);
        Turn();
    }

    void Turn()
    {
        heading = Chance.Number(0, 360);
        wait = Chance.Number(1, 3);
    }

    protected override void Frame()
    {
        if (!Alive) { Lie(); return; }
        body.Flash = Math.Max(0, body.Flash - Clock.Delta * 6);
        if ((wait -= Clock.Delta) < 0) Turn();
        Node.LocalAngles = new(0, MathQel.MoveTowardsAngle(Node.LocalAngles.Y, heading, 240 * Clock.Delta), 0);
        if (clips.Current == "Hitted" && clips.Playing) return;
        clips.CrossFade(speed > 0 ? "Run" : "Idle");
        Node.Position += Node.Forward * speed * Clock.Delta;
    }

    protected override void Collided(in Contact contact) => Turn();

    public void Hit(float damage, bool crit, Vector3 way)
    {
        if (!Alive) return;
        life -= damage;
        bar.Share = life / Life;
        body.Flash = 1;
        Node.Position += way * .12f;
        room.Numbers.Show(Node.Position + new Vector3(0, 1.3f, 0), (int)(damage * 7), crit);
        Effects.Play(crit ? "hit/crit" : "hit/spark", Node.Position + new Vector3(0, .6f, 0));
        if (Alive) { clips.PlayAnew("Hitted"); return; }
        clips.PlayAnew("Dead");
        bar.Node.Active = false;
        fallen = 0;
        (fall ??= ResourceManager.Load<Sound>("Sound/death/die4200001"))?.Play();
    }

    // The body goes as soon as it has fallen; another one comes after a while.
    void Lie()
    {
        fallen += Clock.Delta;
        if (body.Opacity > 0 && fallen > clips.LengthOf("Dead") * .8f)
        {
            body.Opacity = 0;
            Effects.Play("life/death", Node.Position);
            Effects.Play("goods/coins", Node.Position);
        }
        if (fallen > Away) Return();
    }

    void Return()
    {
        Node.Position = Room.FreeSpot();
        (life, bar.Share, body.Opacity, bar.Node.Active) = (Life, 1, 1, true);
        clips.PlayAnew("Idle");
    }
}
