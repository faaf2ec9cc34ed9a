using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The hollows in a bag's first rows, where nothing lies.</summary>
public sealed class BagBedsCtrl : Component
{
    const int Columns = 5;
    const int Count = 5 * Columns;

    /// <summary>From one hollow to the next, as in the bag's list.</summary>
    static readonly Vector2 step = new(138, -140);

    static readonly Vector2 first = new(24, -14);

    public Image copybed = null!;

    /// <summary>How a hollow looks on this page.</summary>
    public Sprite Hollow = null!;

    readonly MutiCachePool<Image> beds = new();

    /// <summary>An empty bag has a picture of its own instead.</summary>
    public void Show(int thingsInBag)
    {
        int start = thingsInBag > 0 ? thingsInBag : Count;
        beds.clear();
        beds.hold(Math.Max(0, Count - start));
        for (int index = start; index < Count; index++)
        {
            var bed = beds.get();
            bed.Node.SetParent(Node, keepWorld: false);
            bed.Node.Rect!.Place = first + new Vector2(index % Columns, index / Columns) * step;
        }
    }

    protected override void Created()
    {
        copybed.Sprite = Hollow;
        beds.Init(Node, copybed.Node);
    }
}
