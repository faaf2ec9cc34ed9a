/*
 * Mirrors a mesh by changing the sign of its corners' positions; colours and triangles stay as
 * they are.
 */
using System.Runtime.InteropServices;
using Engine.Interface;

namespace Qel.UI;

/// <summary>Mirrors a graphic about its pivot.</summary>
public sealed class UIFlip : MeshEffect
{
    [Stored]
    public bool horizontal
    {
        get;
        set => Set(ref field, value);
    }

    [Stored]
    public bool vertical
    {
        get;
        set => Set(ref field, value);
    }

    public override void Change(Mesh mesh)
    {
        var way = new Vector2(horizontal ? -1 : 1, vertical ? -1 : 1);
        // The span writes straight into the list's storage, so nothing may be added to the list
        // during this loop.
        foreach (ref var corner in CollectionsMarshal.AsSpan(mesh.Corners))
            corner = corner with { At = corner.At * way };
    }
}
