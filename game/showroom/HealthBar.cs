/*
 * Builds a bar from a plate, a fill and, for the hero, a number, and redraws the last two whenever
 * Show is given new health.
 */
using Engine.Drawing;
using Engine.Text;

namespace Kilnheart.Showroom;

/// <summary>A small bar over a creature; the hero's is green and says how much is left.</summary>
public sealed class HealthBar : Component
{
    Vector2 size;
    SpriteView fill = null!;
    TextView? text;

    public static HealthBar Make(Node owner, float height, bool hero = false)
    {
        var node = new Node("Bar", owner) { LocalPosition = new(0, height, 0) };
        var bar = node.Add<HealthBar>();
        bar.size = hero ? new(1.7f, .36f) : new(.9f, .16f);
        var plate = hero ? "ui/bar" : "ui/thin-bar";
        node.Add<SpriteView>(s => (s.Sprite, s.Size, s.SortingLayer) = (Sprite(plate), bar.size, "Hit"));
        bar.fill = new Node("Fill", node).Add<SpriteView>(s =>
            (s.Sprite, s.SortingLayer, s.Order) = (
                Sprite(hero ? "ui/bar-fill-green" : "ui/thin-bar-fill-red"),
                "Hit",
                1
            )
        );
        if (hero)
            bar.text = new Node("Text", node) { LocalPosition = new(0, .02f, 0) }.Add<TextView>(t =>
                (t.Style, t.Size, t.SortingLayer, t.Order) = ("number", 17, "Hit", 2)
            );
        // Comes last, since Show needs size, fill and text. The hero's number reads 1 until Hero
        // heals itself to the full.
        bar.Show(1, 1);
        return bar;
    }

    static Sprite? Sprite(string path) => ResourceManager.Load<Sprite>(path);

    public void Show(float health, float most)
    {
        // The lower bound leaves a sliver of fill even at no health.
        float share = Math.Clamp(health / most, .02f, 1),
            wide = size.X - size.Y * .36f;
        fill.Size = new(Math.Max(wide * share, size.Y * .62f), size.Y * .64f);
        // Moved left by half of what it lost, the fill keeps its left end in place: at half health
        // the hero's 1.57 becomes .785 wide, centred at -.393.
        fill.Node.LocalPosition = new(-(wide - fill.Size.X) / 2, 0, 0);
        // Rounded up, so .4 still reads 1 and 0 means fallen.
        if (text != null)
            text.Text = Words.Of((int)MathF.Ceiling(Math.Max(0, health)));
    }

    // The owner turns; its bar does not.
    protected override void LateFrame() => Node.Angles = default;
}
