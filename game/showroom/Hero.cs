using Engine.Animation;
using Engine.Drawing;
using Engine.Input;
using Engine.Physics;

namespace Kilnheart.Showroom;

/// Runs where the stick or the keys point, and shoots at the nearest creature whenever it stands still.
public sealed class Hero : Component
{
    const float Speed = 4.2f, ShotEvery = .55f;

    Showroom room = null!;
    ClipPlayer clips = null!;
    float reload;

    /// Where the player's hand points, at most 1 long.
    public Vector2 Stick { get; set; }

    public static Hero Make(Showroom room, Vector3 at)
    {
        var node = new Node("Hero", room.Node) { LocalPosition = at, Layer = Layers.Number("Player") };
        var body = node.Add<Body>(b => b.Model = "heroes/1001");
        new Node("Bow", body.Bone("LeftWeapon")).Add<Body>(b => b.Model = "weapons/1010101");
        node.Add<PhysicalBody>();
        foreach (var layer in (string[])["Entity2MapOutWall", "Entity2Stone"])
            new Node(layer, node) { Layer = Layers.Number(layer) }.Add<SphereCollider>(c => { c.Radius = .3f; c.Centre = new(0, .5f, 0); });
        return node.Add<Hero>(h => (h.room, h.clips) = (room, body.Root!.Add<ClipPlayer>(p => { p.Set = "bodies/archer"; p.First = "Idle"; })));
    }

    protected override void Frame()
    {
        var way = Stick + new Vector2(Axis(Keys.A, Keys.D), Axis(Keys.S, Keys.W));
        if (way.LengthSquared() > 1) way = Vector2.Normalize(way);
        if (way.LengthSquared() > .01f) Run(way); else Shoot();
    }

    static float Axis(Keys less, Keys more) => (Controls.Held(more) ? 1 : 0) - (Controls.Held(less) ? 1 : 0);

    void Run(Vector2 way)
    {
        clips.CrossFade("Run", .1f);
        Face(Utils.getAngle(way), 720);
        Node.Position += new Vector3(way.X, 0, way.Y * Room.Depth) * Speed * Clock.Delta;
        reload = ShotEvery * .6f;
    }

    void Shoot()
    {
        if (room.Nearest(Node.Position) is not { } target) { clips.CrossFade("Idle"); return; }
        var way = target.Node.Position - Node.Position;
        Face(Utils.getAngle(way), 900);
        if ((reload -= Clock.Delta) > 0) { if (!clips.Playing || clips.Current == "Run") clips.CrossFade("Idle"); return; }
        reload = ShotEvery;
        clips.PlayAnew("AttackEnd");
        Effects.Play("hit/muzzle", Node.Position + new Vector3(0, .6f, 0) + Node.Forward * .5f);
        for (int i = -1; i <= 1; i++) room.Volley.Arrow(Node.Position + new Vector3(0, .6f, 0), Utils.getAngle(way) + i * 7);
    }

    void Face(float heading, float speed) =>
        Node.LocalAngles = new(0, MathQel.MoveTowardsAngle(Node.LocalAngles.Y, heading, speed * Clock.Delta), 0);
}
