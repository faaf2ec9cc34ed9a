using Engine.Audio;
using Engine.Drawing;
using Engine.Physics;

namespace Kilnheart.Showroom;

/// All that flies. Each shot is a picture of clay that is used again and again.
public sealed class Volley : Component
{
    sealed class Shot
    {
        public required Stamp View;
        public Vector3 Way;
        public float Left;
        public bool Friendly;
    }

    const float ArrowSpeed = 13, OrbSpeed = 2.4f;

    readonly List<Shot> shots = [];
    readonly List<Hit> hits = [];
    static readonly string[] orbs = ["bullets/orb-red", "bullets/orb-purple", "bullets/orb-orange"];
    int targets, walls, rings;
    float nextRing;
    Sound? hit;

    public Showroom Room = null!;

    protected override void Created()
    {
        targets = Layers.Mask("Player");
        walls = Layers.Mask("MapOutWall", "Stone");
        hit = ResourceManager.Load<Sound>("Sound/hit/clay4100002");
        for (int i = 0; i < Showroom.Shots; i++)
        {
            var node = new Node("Shot", Node) { Active = false };
            node.Add<SmallShadow>();
            shots.Add(new() { View = node.Add<Stamp>() });
        }
    }

    public void Arrow(Vector3 from, float heading) => Fire(from, heading, ArrowSpeed, "bullets/arrow", true);

    void Fire(Vector3 from, float heading, float speed, string model, bool friendly)
    {
        foreach (var shot in shots)
        {
            if (shot.Left > 0) continue;
            shot.Way = Utils.GetDirection(heading) * speed;
            (shot.Left, shot.Friendly) = (8, friendly);
            shot.View.Model = model;
            shot.View.Headings = friendly ? 32 : 1;
            shot.View.Node.LocalAngles = new(0, heading, 0);
            shot.View.Node.Position = from;
            shot.View.Node.Active = true;
            return;
        }
    }

    protected override void Frame()
    {
        if (Room.Crowded || (nextRing -= Clock.Delta) < 0) Ring();
        foreach (var shot in shots) if (shot.Left > 0) Fly(shot);
    }

    // Creatures answer with slow rings; a crowded room is always full of them.
    void Ring()
    {
        nextRing = 2.5f;
        if (Room.All.Count == 0) return;
        var from = Room.All[rings++ % Room.All.Count];
        if (!from.Alive) return;
        for (int i = 0; i < 12; i++)
            Fire(from.Node.Position + new Vector3(0, .5f, 0), i * 30 + rings * 7, OrbSpeed, orbs[rings % orbs.Length], false);
    }

    void Fly(Shot shot)
    {
        var node = shot.View.Node;
        var step = shot.Way * Clock.Delta;
        hits.Clear();
        Space.CastAll(Form.Ball(node.Position, .12f), shot.Way, step.Length(), shot.Friendly ? targets | walls : walls, hits);
        node.Position += step;
        shot.Left -= Clock.Delta;
        foreach (var met in hits)
        {
            if (met.Collider.Node.Get<Hero>() != null) continue;
            if (met.Collider.Node.Get<Creature>() is { } creature)
            {
                if (!creature.Alive) continue;
                creature.Hit(Chance.Number(14, 26), Chance.Whole(0, 6) == 0, Vector3.Normalize(shot.Way));
                hit?.Play(.6f);
            }
            shot.Left = 0;
            break;
        }
        if (shot.Left <= 0) node.Active = false;
    }
}
