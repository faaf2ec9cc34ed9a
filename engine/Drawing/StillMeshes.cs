using Engine.Clay;
using Engine.Platform;

namespace Engine.Drawing;

/// <summary>The models of a room on the card, each once, however often it stands there.</summary>
sealed class StillMeshes
{
    /// <summary>What lies wholly below this height of its model is under the floor.</summary>
    const float BuriedHeight = -.05f;

    readonly Dictionary<Shape, VertexBuffer<ClayVertex>> meshes = [];

    public void Draw(Shape shape)
    {
        if (!meshes.TryGetValue(shape, out var mesh))
            meshes[shape] = mesh = Upload(shape);
        mesh.Draw(0, mesh.MaxIndices);
    }

    public void Release()
    {
        foreach (var mesh in meshes.Values)
            mesh.Release();
    }

    static VertexBuffer<ClayVertex> Upload(Shape shape)
    {
        var vertices = Array.ConvertAll(
            shape.Points,
            point => new ClayVertex(point.At, point.Normal, point.Glow, point.Colour)
        );
        var all = shape.Triangles;
        var indices = new ushort[all.Length];
        int count = 0;
        for (int i = 0; i < all.Length; i += 3)
        {
            if (IsBuried(all[i]) && IsBuried(all[i + 1]) && IsBuried(all[i + 2]))
                continue;
            // The world is left-handed, the card is not.
            indices[count++] = all[i];
            indices[count++] = all[i + 2];
            indices[count++] = all[i + 1];
        }
        return new(vertices, indices.AsSpan(0, count), ClayVertex.Parts);

        bool IsBuried(ushort point) => vertices[point].At.Y < BuriedHeight;
    }
}
