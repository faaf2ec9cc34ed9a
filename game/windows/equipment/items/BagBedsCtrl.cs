using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The hollows in a bag's first rows. Those that nothing lies in show.</summary>
public sealed class BagBedsCtrl : Component
{
    public Image[] Bed = [];

    /// <summary>How a hollow looks on this page.</summary>
    public Sprite Hollow = null!;

    /// <summary>An empty bag has a picture of its own instead.</summary>
    public void Show(int thingsInBag)
    {
        foreach (var (index, bed) in Bed.Index())
            bed.Node.Active = thingsInBag > 0 && index >= thingsInBag;
    }

    protected override void Created()
    {
        foreach (var bed in Bed)
            bed.Sprite = Hollow;
    }
}
