using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Interface;

namespace Qel.UI;

/// <summary>Mirrors a graphic about its pivot.</summary>
public sealed class UIFlip : Component, IMeshEffect
{
    [Stored]
    public bool horizontal
    {
        get;
        set
        {
            field = value;
            Get<Graphic>()?.Redraw();
        }
    }

    [Stored]
    public bool vertical
    {
        get;
        set
        {
            field = value;
            Get<Graphic>()?.Redraw();
        }
    }

    public void Change(Mesh mesh)
    {
        var way = new Vector2(horizontal ? -1 : 1, vertical ? -1 : 1);
        foreach (ref var corner in CollectionsMarshal.AsSpan(mesh.Corners))
            corner = corner with { At = corner.At * way };
    }
}
