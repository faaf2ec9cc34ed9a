/*
 * Runs one creature of the showroom from its making to its fall. Make builds the node, body,
 * colliders and bar from the table row, and fills the fields that Created and Frame rely on. Each
 * Frame then does one thing: a dead creature lies, a flinching one waits, one with aim time left
 * aims, and the others wander. Hit comes from outside and steers this by changing life, aim and
 * the clip.
 */
using Engine.Animation;
using Engine.Drawing;
using Engine.Physics;

namespace Kilnheart.Showroom;

/// <summary>
/// Wanders, takes aim at the hero, flinches when it is hit, and falls. What it is like stands in the game's own tables.
/// </summary>
public sealed class Creature : Component
{
    const float Away = 4,
        AimTime = .5f,
        Slow = .7f; // its shots leave a newcomer more time than those of the game
    const string Fire = "fire";

    /// <summary>
    /// Make sets these while it adds the component. They have to be there before Created, which
    /// already reads the bar and the row.
    /// </summary>
    Showroom room = null!;
    Character_Char row = null!;
    Weapon_weapon? weapon; // none: it bumps
    Body body = null!;
    ClipPlayer clips = null!;
    HealthBar bar = null!;
    float speed,
        life,
        radius,
        heading,
        wait,
        aim,
        fallen;
    /// <summary>
    /// Counts a boss's salvos; its parity chooses between ring and fan, and its value turns the
    /// ring.
    /// </summary>
    int salvo;

    public bool Alive => life > 0;
    public bool Boss => row.TypeID == 21;
    public int Kind => row.CharID;

    /// <summary>0 to 1.</summary>
    public float Health => Math.Max(0, life / row.HP);

    public static Creature Make(Showroom room, Vector3 at, int kind, float size = 1)
    {
        var row = LocalModelManager.Instance.Character_Char.GetBeanById(kind)!;
        var node = new Node(row.ModelID, room.Living)
        {
            LocalPosition = at,
            LocalAngles = new(0, 180, 0),
            LocalScale = new(size * row.BodyScale),
            Layer = Layers.Number("Player"),
        };
        var body = node.Add<Body>(b => b.Model = "creatures/" + row.ModelID);
        var shape = body.Clay.Mesh(Engine.Clay.Detail.Battle);
        // Takes four fifths of the wider side, within limits: 1 gives .8, while 2 would give 1.6
        // and is cut to 1.1.
        float radius = Math.Clamp(Math.Max(shape.High.X, shape.High.Z) * .8f, .35f, 1.1f);
        node.Add<PhysicalBody>();
        // The centre lies at half the height, so the capsule stands on the node's origin: a radius
        // of .8 gives a height of 2.1 and a centre at 1.05.
        node.Add<CapsuleCollider>(c =>
        {
            c.Radius = radius;
            c.Height = radius * 2 + .5f;
            c.Centre = new(0, radius + .25f, 0);
        });
        // A node has one layer, so each further layer needs a child with a collider of its own.
        foreach (var layer in (string[])["Entity2MapOutWall", "Entity2Stone"])
            new Node(layer, node) { Layer = Layers.Number(layer) }.Add<SphereCollider>(c =>
            {
                c.Radius = radius;
                c.Centre = new(0, .5f, 0);
            });
        // The table holds speed in hundredths, so 250 becomes 2.5 units a second. The radius is
        // multiplied by the node's scale here because Frame and Wander compare it with distances
        // in the world.
        return node.Add<Creature>(c =>
        {
            (c.room, c.row, c.body, c.speed, c.life, c.radius) = (
                room,
                row,
                body,
                row.Speed / 100f,
                row.HP,
                radius * node.LocalScale.X
            );
            // A weapon whose shots have no speed is dropped, and the creature only bumps. A boss
            // keeps it, since its shots have fixed speeds and need only the attack and the sound
            // from the row.
            c.weapon =
                LocalModelManager.Instance.Weapon_weapon.GetBeanById(row.WeaponID) is { } w && (w.Speed > 0 || c.Boss)
                    ? w
                    : null;
            c.clips = body.Root!.Add<ClipPlayer>(p => p.First = row.Speed > 0 ? "Run" : "Idle");
            // Has to name the same shot that Aim fires later: a boss shoots Fire, whatever its
            // weapon's model is.
            if (c.weapon != null)
                room.Volley.Prepare(c.Boss ? Fire : c.weapon.ModelID);
            c.bar = HealthBar.Make(node, shape.High.Y + .25f);
        });
    }

    protected override void Created()
    {
        bar.Node.Active = !Boss; // its bar is at the top of the picture
        Turn();
    }

    protected override void Frame()
    {
        if (!Alive)
        {
            Lie();
            return;
        }
        // The flash set to 1 by a hit fades out within a sixth of a second.
        body.Flash = Math.Max(0, body.Flash - Clock.Delta * 6);
        // Stands before the return below, so touching a creature hurts even while it flinches or
        // ends its attack.
        if (Vector3.Distance(Node.Position, room.Hero.Node.Position) < radius + .35f)
            room.Hero.Hurt(row.BodyAttack);
        // Holds it still until the clip is over; aiming and wandering both start clips that would
        // cut this one short.
        if (clips.Playing && clips.Current is "Hitted" or "AttackEnd")
            return;
        if (aim > 0)
            Aim();
        else
            Wander();
    }

    // ---- wandering

    float ToHero => Utils.getAngle(room.Hero.Node.Position - Node.Position);

    /// <summary>Those without a weapon rather go where the hero is.</summary>
    void Turn()
    {
        // An unarmed creature in a room that is not crowded heads for the hero in about six of ten
        // turns, up to 25 degrees off.
        heading =
            weapon == null && !room.Crowded && Chance.Share < .6f
                ? ToHero + Chance.Number(-25, 25)
                : Chance.Number(0, 360);
        wait = Chance.Number(1, 2.5f);
    }

    void Wander()
    {
        // The wait runs only while wandering, so the time spent on aiming and flinching does not
        // shorten it.
        if ((wait -= Clock.Delta) < 0)
        {
            Turn();
            if (weapon != null && !room.Crowded)
            {
                aim = AimTime;
                clips.PlayAnew("AttackPrev", .1f);
                return;
            }
        }
        if (speed == 0)
        {
            Face(ToHero);
            clips.CrossFade("Idle");
            return;
        }
        // It looks for a way before it bumps into something, and turns before it walks.
        if (
            Space.Ray(
                Node.Position + new Vector3(0, .5f, 0),
                Utils.GetDirection(heading),
                radius + .4f,
                room.Walls,
                out var wall
            )
        )
            heading = Utils.getAngle(wall.Normal) + Chance.Number(-60, 60);
        Face(heading);
        clips.CrossFade("Run");
        // It walks only when it faces within about 45 degrees of its heading, and until then turns
        // on the spot.
        if (Vector3.Dot(Node.Forward, Utils.GetDirection(heading)) > .7f)
            Node.Position += Node.Forward * speed * Clock.Delta;
    }

    /// <summary>
    /// Turns at most 400 degrees a second, so turning right around takes about .45 seconds.
    /// </summary>
    void Face(float angle) =>
        Node.LocalAngles = new(0, MathQel.MoveTowardsAngle(Node.LocalAngles.Y, angle, 400 * Clock.Delta), 0);

    /// <summary>
    /// Sends it away from the point of contact; the wait goes on, so the next turn comes no later.
    /// </summary>
    protected override void Collided(in Contact contact) => heading = Utils.getAngle(Node.Position - contact.Point);

    // ---- fighting

    void Aim()
    {
        Face(ToHero);
        if ((aim -= Clock.Delta) > 0)
            return;
        clips.PlayAnew("AttackEnd");
        // The weapon cannot be null here, because Wander sets aim only for a creature that has
        // one.
        Showroom.Sounds?.PlayBulletCreate(weapon!.CreateSoundID, Node.Position);
        var from = Node.Position + new Vector3(0, .5f, 0);
        if (!Boss)
        {
            room.Volley.Shoot(from, ToHero, weapon!.Speed * Slow, weapon.ModelID, weapon.Attack);
            return;
        }
        // By turns all around, and a fan at the hero.
        bool ring = salvo++ % 2 == 0;
        // The ring's 16 shots are 22.5 degrees apart, and the fan's 5 go from -28 to 28 degrees
        // around the hero. Salvo has already been raised, so the first ring is turned by 5 degrees
        // and the next by 15, which moves the gaps.
        for (int i = 0; i < (ring ? 16 : 5); i++)
            room.Volley.Shoot(
                from,
                ring ? i * 22.5f + salvo * 5 : ToHero + (i - 2) * 14,
                ring ? 3 : 5,
                Fire,
                weapon!.Attack
            );
    }

    public void Hit(float damage, bool crit, Vector3 way)
    {
        // Shots that arrive after death are ignored, so Fall runs once for each life.
        if (!Alive)
            return;
        life -= damage;
        bar.Show(life, row.HP);
        body.Flash = 1;
        room.Numbers.Show(Node.Position + new Vector3(0, 1.3f, 0), (int)damage, crit ? "crit" : "damage");
        Effects.Play(crit ? "hit/crit" : "hit/spark", Node.Position + new Vector3(0, .6f, 0));
        Showroom.Sounds?.PlayHitted(row.HittedEffectID, Node.Position, -1);
        if (!Alive)
        {
            Fall();
            return;
        }
        // A boss takes the damage but is neither pushed back nor interrupted.
        if (Boss)
            return;
        Node.Position += way * .12f;
        // Cancels a shot being aimed. The wait drawn by the last Turn must run out before it aims
        // again.
        aim = 0;
        clips.PlayAnew("Hitted");
    }

    void Fall()
    {
        // The clip is started anew because Lie measures its time from this moment, with fallen set
        // to 0.
        clips.PlayAnew("Dead");
        bar.Node.Active = false;
        fallen = 0;
        Showroom.Sounds?.PlayEntityDead(row.DeadSoundID, Node.Position);
    }

    // The body goes as soon as it has fallen. In a crowded room another one comes after a while.
    void Lie()
    {
        fallen += Clock.Delta;
        // Opacity also marks that the loot has been given: it is 0 after the first pass, so
        // nothing drops twice. With a Dead clip of one second this comes after .8 seconds.
        if (body.Opacity > 0 && fallen > clips.LengthOf("Dead") * .8f)
        {
            body.Opacity = 0;
            Effects.Play("life/death", Node.Position);
            if (room.Crowded)
                Effects.Play("goods/coins", Node.Position);
            else
                room.Loot.Drop(Node.Position, Boss ? 30 : 3, heart: Boss || Chance.Whole(0, 8) == 0);
        }
        if (fallen <= Away)
            return;
        // Reached more than 4 seconds after the fall. Outside a crowded room the node is switched
        // off, not destroyed.
        if (room.Crowded)
            Return();
        else
            Node.Active = false;
    }

    void Return()
    {
        Node.Position = Room.FreeSpot();
        // Life above 0 makes it Alive again, so Frame leaves Lie and goes back to wandering.
        life = row.HP;
        // Besides showing the body, this lets Lie hide it and give coins again at the next fall.
        body.Opacity = 1;
        bar.Node.Active = true;
        bar.Show(1, 1);
        clips.PlayAnew("Idle");
    }
}
