/*
 * Flies arrows and orbs from a fixed pool of Showroom.Shots nodes, all made in Created, so firing
 * makes no new nodes. Fire wakes the first idle shot, and Frame moves the busy ones through Fly
 * until they hit something or their time runs out. Left is the shared sign of both: above 0 a shot
 * is busy, otherwise Fire may take it. Room has to be set before the first Frame, which reads it
 * at once.
 */
using Engine.Drawing;
using Engine.Physics;

namespace Kilnheart.Showroom;

/// <summary>All that flies. Each shot is a picture of clay that is used again and again.</summary>
public sealed class Volley : Component
{
    sealed class Shot
    {
        public required Stamp View;
        public Vector3 Way;
        public float Left;
        public bool Friendly;
        public int Damage;
    }

    const string Orbs = "bullets/orb"; // they look the same from all sides
    const float ArrowSpeed = 13,
        OrbSpeed = 2.4f,
        HeroSize = .4f;

    readonly List<Shot> shots = [];
    /// <summary>
    /// Shared by all shots: Fly empties and refills it for each one, so its content counts only
    /// within a single call.
    /// </summary>
    readonly List<Hit> hits = [];
    static readonly string[] orbs = ["bullets/orb-red", "bullets/orb-purple", "bullets/orb-orange"];
    readonly Dictionary<string, string> models = [];
    int player,
        targets,
        rings;

    public Showroom Room = null!;

    protected override void Created()
    {
        (player, targets) = (Layers.Number("Player"), Layers.Mask("Player"));
        for (int i = 0; i < Showroom.Shots; i++)
        {
            var node = new Node("Shot", Node) { Active = false };
            node.Add<SmallShadow>();
            shots.Add(new() { View = node.Add<Stamp>() });
        }
    }

    /// <summary>Its pictures are taken before it flies for the first time.</summary>
    public void Prepare(string bullet) => Stamps.Of(ModelOf(bullet), HeadingsOf(ModelOf(bullet)));

    public void Arrow(Vector3 from, float heading, int damage) =>
        Fire(from, heading, ArrowSpeed, "bullets/arrow", damage, true);

    /// <summary>A creature's: the name is that of a bullet.</summary>
    public void Shoot(Vector3 from, float heading, float speed, string bullet, int damage) =>
        Fire(from, heading, speed, ModelOf(bullet), damage, false);

    // Names are put together once.
    string ModelOf(string bullet) =>
        models.TryGetValue(bullet, out var model) ? model : models[bullet] = "bullets/" + bullet;

    /// <summary>
    /// An orb needs one picture; other models get 32, one for each 11.25 degrees of a full turn.
    /// </summary>
    static int HeadingsOf(string model) => model.StartsWith(Orbs, StringComparison.Ordinal) ? 1 : 32;

    void Fire(Vector3 from, float heading, float speed, string model, int damage, bool friendly)
    {
        // When every shot is busy the loop runs out and nothing is fired, without an error.
        foreach (var shot in shots)
        {
            if (shot.Left > 0)
                continue;
            shot.Way = Utils.GetDirection(heading) * speed;
            // Flight ends after 8 at the latest: an arrow at speed 13 gets 104 units far.
            shot.Left = 8;
            shot.Friendly = friendly;
            shot.Damage = damage;
            shot.View.Model = model;
            shot.View.Headings = HeadingsOf(model);
            shot.View.Node.LocalAngles = new(0, heading, 0);
            shot.View.Node.Position = from;
            shot.View.Node.Active = true;
            return;
        }
    }

    public void Clear()
    {
        foreach (var shot in shots)
            End(shot);
    }

    static void End(Shot shot)
    {
        shot.Left = 0;
        shot.View.Node.Active = false;
    }

    protected override void Frame()
    {
        if (Room.Crowded)
            Ring();
        foreach (var shot in shots)
            if (shot.Left > 0)
                Fly(shot);
    }

    // A crowded room is always full of them.
    void Ring()
    {
        // Room.All must not be empty, as the remainder by 0 throws. The counter goes up even when
        // the creature is dead, so the next frame tries the next one.
        var from = Room.All[rings++ % Room.All.Count];
        if (!from.Alive)
            return;
        // Twelve steps of 30 degrees close the circle, and each ring is turned 7 further. The
        // counter has already gone up: the first ring comes from creature 0, starts at 7 degrees
        // and takes orbs[1].
        for (int i = 0; i < 12; i++)
            Fire(
                from.Node.Position + new Vector3(0, .5f, 0),
                i * 30 + rings * 7,
                OrbSpeed,
                orbs[rings % orbs.Length],
                0,
                false
            );
    }

    void Fly(Shot shot)
    {
        var node = shot.View.Node;
        var step = shot.Way * Clock.Delta;
        hits.Clear();
        // Cast from the place before the step and along its whole length, so that a fast shot
        // can't jump over something thin. At speed 13 a frame of .05 moves an arrow .65, over five
        // times the ball's radius.
        Space.CastAll(
            Form.Ball(node.Position, .12f),
            shot.Way,
            step.Length(),
            shot.Friendly ? targets | Room.Walls : Room.Walls,
            hits
        );
        node.Position += step;
        shot.Left -= Clock.Delta;
        // The cast of a hostile shot looks for walls only, so the hero is found by distance,
        // measured from .5 above his node. This comes before the walls: a shot that reaches both
        // in one step hurts him.
        if (
            !shot.Friendly
            && Vector3.Distance(node.Position, Room.Hero.Node.Position + new Vector3(0, .5f, 0)) < HeroSize
        )
        {
            End(shot);
            Room.Hero.Hurt(shot.Damage);
            return;
        }
        foreach (var met in hits)
        {
            if (met.Collider.Node.Get<Creature>() is { Alive: true } creature)
            {
                // Damage 10 becomes 8.5 to 11.5, or 17 to 23 with a crit.
                bool crit = Chance.Whole(0, 6) == 0;
                creature.Hit(
                    shot.Damage * Chance.Number(.85f, 1.15f) * (crit ? 2 : 1),
                    crit,
                    Vector3.Normalize(shot.Way)
                );
            }
            else if (met.Collider.Node.Layer == player)
                continue; // the hero, and the fallen
            else if (shot.Friendly)
                Effects.Play("hit/wall", node.Position);
            // Only the first hit that isn't skipped counts, so an arrow harms one creature at
            // most.
            shot.Left = 0;
            break;
        }
        if (shot.Left <= 0)
            node.Active = false;
    }
}
