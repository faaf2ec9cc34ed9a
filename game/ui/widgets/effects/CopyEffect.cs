using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Interface;

namespace Qel.UI;

/// <summary>Effects that lay coloured copies beneath a text or picture.</summary>
public abstract class CopyEffect : MeshEffect
{
    [Stored]
    public Colour effectColor
    {
        get;
        set => Set(ref field, value);
    } = new(0, 0, 0, .5f);

    /// <summary>How far the copies stand off, in layout units.</summary>
    [Stored]
    public Vector2 effectDistance
    {
        get;
        set => Set(ref field, value);
    } = new(1, -1);

    /// <summary>Copies of clear corners are clear too.</summary>
    [Stored]
    public bool useGraphicAlpha
    {
        get;
        set => Set(ref field, value);
    } = true;

    /// <summary>Where the copies of an effect stand in the mesh: what was drawn last lies on top.</summary>
    protected ref struct Block(Mesh mesh)
    {
        public readonly Mesh Mesh = mesh;
        public int Corner;
        public int Triangle;
    }

    /// <summary>
    /// Turns the block into a copy in one colour, and puts the block as it was on top of it.
    /// next: the block then is that new one; otherwise it grows to hold both.
    /// </summary>
    protected void Copy(ref Block block, Vector2 offset, Colour colour, bool next)
    {
        int corners = block.Mesh.Corners.Count - block.Corner;
        int triangles = block.Mesh.Triangles.Count - block.Triangle;
        block.Mesh.Double(block.Corner, block.Triangle);
        foreach (ref var corner in CollectionsMarshal.AsSpan(block.Mesh.Corners).Slice(block.Corner, corners))
        {
            float alpha = useGraphicAlpha ? (corner.Colour >> 24) / 255f : 1;
            corner = corner with { At = corner.At + offset, Colour = colour.WithAlpha(colour.A * alpha).Premultiplied };
        }
        if (next)
        {
            block.Corner += corners;
            block.Triangle += triangles;
        }
    }

    /// <summary>Four copies, one at each corner.</summary>
    protected void Surround(ref Block block, Vector2 offset, bool next)
    {
        var d = effectDistance;
        Copy(ref block, offset + d, effectColor, next);
        Copy(ref block, offset + new Vector2(d.X, -d.Y), effectColor, next);
        Copy(ref block, offset + new Vector2(-d.X, d.Y), effectColor, next);
        Copy(ref block, offset - d, effectColor, next);
    }

    /// <summary>Offsets of layers count in fiftieths of the letters' size.</summary>
    protected float LayerUnit => (Get<Label>()?.Look.Size ?? 0) * .02f;
}
