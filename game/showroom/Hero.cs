/*
 * Moves the hero and fights for it. Each frame the stick and the keys are added into one
 * direction: if there is one the hero runs, otherwise it turns to a target and shoots once the
 * reload time is up. Health changes only through Heal, which also redraws the bar. Hurt reports a
 * fall to the Showroom, which calls Enter a moment later, and gathered loot comes back from there
 * through TakeHeart and Learn.
 */
using Engine.Animation;
using Engine.Drawing;
using Engine.Input;
using Engine.Physics;

namespace Kilnheart.Showroom;

/// <summary>
/// Runs where the stick or the keys point, and shoots at the nearest creature whenever it stands still.
/// </summary>
public sealed class Hero : Component
{
    const float Speed = 4.2f,
        ShotEvery = .55f,
        StepEvery = .28f,
        Grace = .6f;
    const int Strength = 230,
        MostArrows = 5;

    Showroom room = null!;
    Body body = null!;
    ClipPlayer clips = null!;
    HealthBar bar = null!;
    Creature? target;
    /// <summary>
    /// The first three count down in seconds: to the next shot, to the next footstep, and to when
    /// it can be hurt again. Health begins at 0, so the hero counts as fallen until Created heals
    /// it.
    /// </summary>
    float reload,
        step,
        grace,
        health,
        most = 620;

    /// <summary>Where the player's hand points, at most 1 long.</summary>
    public Vector2 Stick { get; set; }

    /// <summary>Nothing hurts it: for measuring, and for tours.</summary>
    public bool Safe { get; set; }
    public int Level { get; private set; } = 1;
    public int Experience { get; private set; }

    /// <summary>To the next level.</summary>
    public int Needed => 6 + Level * 4;
    public bool Fallen => health <= 0;

    public static Hero Make(Showroom room, Vector3 at)
    {
        var node = new Node("Hero", room.Living) { LocalPosition = at, Layer = Layers.Number("Player") };
        var body = node.Add<Body>(b => b.Model = "heroes/1001");
        new Node("Bow", body.Bone("LeftWeapon")).Add<Body>(b => b.Model = "weapons/1010101");
        node.Add<PhysicalBody>();
        // Layer belongs to the node, so each of the two gets a child with its own collider.
        foreach (var layer in (string[])["Entity2MapOutWall", "Entity2Stone"])
            new Node(layer, node) { Layer = Layers.Number(layer) }.Add<SphereCollider>(c =>
            {
                c.Radius = .3f;
                c.Centre = new(0, .5f, 0);
            });
        return node.Add<Hero>(h =>
            (h.room, h.body, h.clips) = (
                room,
                body,
                body.Root!.Add<ClipPlayer>(p =>
                {
                    p.Set = "bodies/archer";
                    p.First = "Idle";
                })
            )
        );
    }

    protected override void Created()
    {
        // The bar must exist before Heal, which draws on it.
        bar = HealthBar.Make(Node, 1.9f, hero: true);
        Heal(most);
    }

    protected override void Frame()
    {
        grace -= Clock.Delta;
        // A hit sets the flash to 1, and it is gone after .2 seconds.
        body.Flash = Math.Max(0, body.Flash - Clock.Delta * 5);
        if (Fallen)
            return;
        var way = Stick + new Vector2(Axis(Keys.A, Keys.D), Axis(Keys.S, Keys.W));
        // Only longer ways are cut: two keys give 1.41 and become 1, while a half-pushed stick
        // keeps half the speed.
        if (way.LengthSquared() > 1)
            way = Vector2.Normalize(way);
        // The length is squared, so a push of up to .1 counts as standing still.
        if (way.LengthSquared() > .01f)
            Run(way);
        else
            Shoot();
    }

    static float Axis(Keys less, Keys more) => (Controls.Held(more) ? 1 : 0) - (Controls.Held(less) ? 1 : 0);

    void Run(Vector2 way)
    {
        clips.CrossFade("Run", .1f);
        Face(Utils.getAngle(way), 720);
        // Depth stretches the step as it stretches the room, so a cell takes equally long to cross
        // in either direction.
        Node.Position += new Vector3(way.X, 0, way.Y * Room.Depth) * Speed * Clock.Delta;
        // Set anew in each running frame, so the first shot comes .33 seconds after stopping.
        reload = ShotEvery * .6f;
        if ((step -= Clock.Delta) > 0)
            return;
        step = StepEvery;
        Effects.Play("ground/step", Node.Position);
        Showroom.Sounds?.PlayAudioSource("walk/herowalk1001", 1);
    }

    // ---- shooting

    void Shoot()
    {
        // While reloading, a living target is kept even if another creature comes nearer.
        if (reload <= 0 || target is not { Alive: true })
            target = room.Nearest(Node.Position);
        if (target == null)
        {
            clips.CrossFade("Idle");
            return;
        }
        var way = target.Node.Position - Node.Position;
        Face(Utils.getAngle(way), 900);
        if ((reload -= Clock.Delta) > 0)
        {
            // The shot's clip may play to its end; only running is broken off at once.
            if (!clips.Playing || clips.Current == "Run")
                clips.CrossFade("Idle");
            return;
        }
        reload = ShotEvery;
        clips.PlayAnew("AttackEnd");
        Effects.Play("hit/muzzle", Node.Position + new Vector3(0, .6f, 0) + Node.Forward * .5f);
        Showroom.Sounds?.PlayBulletCreate(2001001, Node.Position);
        // The fan is centred on the target with 7 degrees between arrows: three fly at -7, 0 and
        // 7, two at -3.5 and 3.5.
        int arrows = room.Crowded ? 3 : Math.Min(Level, MostArrows);
        for (int i = 0; i < arrows; i++)
            room.Volley.Arrow(
                Node.Position + new Vector3(0, .6f, 0),
                Utils.getAngle(way) + (i - (arrows - 1) / 2f) * 7,
                Strength
            );
    }

    void Face(float heading, float speed) =>
        Node.LocalAngles = new(0, MathQel.MoveTowardsAngle(Node.LocalAngles.Y, heading, speed * Clock.Delta), 0);

    // ---- what happens to it

    public void Hurt(int damage)
    {
        if (Safe || Fallen || grace > 0)
            return;
        // Further hits within .6 seconds do nothing.
        grace = Grace;
        body.Flash = 1;
        Heal(-damage);
        room.Numbers.Show(Node.Position + new Vector3(0, 2.4f, 0), damage, "hurt");
        Showroom.Sounds?.PlayHitted(4100008, Node.Position, -1);
        if (!Fallen)
            return;
        clips.PlayAnew("Dead");
        Showroom.Sounds?.PlayBattleSpecial(5000004, Node.Position);
        room.HeroFell();
    }

    void Heal(float amount)
    {
        // Damage arrives here as a negative amount.
        health = Math.Clamp(health + amount, 0, most);
        bar.Show(health, most);
    }

    public void TakeHeart()
    {
        Heal(most / 4);
        room.Numbers.Show(Node.Position + new Vector3(0, 2.4f, 0), (int)most / 4, "heal");
        Effects.Play("life/heal", default, parent: Node);
        Showroom.Sounds?.PlayBattleSpecial(5000006, Node.Position);
    }

    /// <summary>Each level brings one more arrow, and some health.</summary>
    public void Learn(int amount)
    {
        if ((Experience += amount) < Needed)
            return;
        // Needed grows with Level, so it is subtracted before Level rises: the first step costs
        // 10, the second 14. What is left over counts towards the next level.
        Experience -= Needed;
        Level++;
        most += 60;
        Heal(most);
        Effects.Play("life/levelup", default, parent: Node);
        Showroom.Sounds?.PlayBattleSpecial(5000007, Node.Position);
    }

    /// <summary>Stands in the room's entry, as if nothing had been.</summary>
    public void Enter(bool risen)
    {
        Node.Position = Room.Entry;
        Node.LocalAngles = default;
        grace = 2;
        clips.PlayAnew("Idle");
        if (!risen)
            return;
        // Only a risen hero is refilled; one who came through the gate keeps the health it had.
        Heal(most);
        Effects.Play("life/reborn", Node.Position);
    }
}
