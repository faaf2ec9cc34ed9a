using Engine.Drawing;

namespace Kilnheart.Showroom;

/// A small bar over a creature.
public sealed class HealthBar : Component
{
    const float Wide = .9f, High = .16f;
    SpriteView fill = null!;

    public float Share
    {
        set
        {
            float share = Math.Clamp(value, .02f, 1);
            fill.Size = new(Wide * .92f * share, High * .62f);
            fill.Node.LocalPosition = new(-Wide * .46f * (1 - share), 0, 0);
        }
    }

    public static HealthBar Make(Node owner, float height)
    {
        var node = new Node("Bar", owner) { LocalPosition = new(0, height, 0) };
        node.Add<SpriteView>(s => (s.Sprite, s.Size, s.SortingLayer) = (Sprite("ui/thin-bar"), new(Wide, High), "Hit"));
        var bar = node.Add<HealthBar>();
        bar.fill = new Node("Fill", node).Add<SpriteView>(s => (s.Sprite, s.SortingLayer, s.Order) = (Sprite("ui/thin-bar-fill-red"), "Hit", 1));
        bar.Share = 1;
        return bar;
    }

    static Sprite? Sprite(string path) => ResourceManager.Load<Sprite>(path);

    // The owner turns; its bar does not.
    protected override void LateFrame() => Node.Angles = default;
}
