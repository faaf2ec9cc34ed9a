using Engine.Audio;
using Engine.Drawing;
using Engine.Physics;

namespace Kilnheart.Showroom;

/// All that flies. Each shot is a picture of clay that is used again and again.
public sealed class Volley : Component
{
    sealed class Shot
    {
        public required SpriteView View;
        public Vector3 Way;
        public float Left;
        public bool Friendly;
    }

    const float ArrowSpeed = 13, OrbSpeed = 2.4f;
    const int Headings = 32;
    readonly List<Shot> shots = [];
    readonly List<Hit> hits = [];
    Sprite[] arrow = [], orbs = [];
    int targets, walls, rings;
    float nextRing;
    Sound? hit;

    public Showroom Room = null!;

    protected override void Created()
    {
        targets = Layers.Mask("Player");
        walls = Layers.Mask("MapOutWall", "Stone");
        arrow = Stamps.Of("bullets/arrow", Headings);
        orbs = [.. from tone in (string[])["red", "purple", "orange"] select Stamps.Of("bullets/orb-" + tone)[0]];
        hit = ResourceManager.Load<Sound>("Sound/hit/arrow");
        for (int i = 0; i < Showroom.Shots; i++)
        {
            var node = new Node("Shot", Node) { Active = false };
            shots.Add(new() { View = node.Add<SpriteView>() });
        }
    }

    public void Arrow(Vector3 from, float heading) => Fire(from, heading, ArrowSpeed, arrow[(int)MathF.Round(heading / 360 * Headings) & Headings - 1], true);

    void Fire(Vector3 from, float heading, float speed, Sprite sprite, bool friendly)
    {
        foreach (var shot in shots)
        {
            if (shot.Left > 0) continue;
            shot.Way = Utils.GetDirection(heading) * speed;
            (shot.Left, shot.Friendly) = (8, friendly);
            shot.View.Sprite = sprite;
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
