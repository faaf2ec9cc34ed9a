using Engine.Assets;

namespace Engine.Clay;

/// <summary>Meshes of clay: made once by the <see cref="MeshBuilder"/>, then kept on the disk.</summary>
static class Mesher
{
    const int Version = 16; // count up when a mesh comes out differently

    /// <summary>isKept: on the disk, for the next one who asks.</summary>
    public static Shape Make(Model model, Detail detail, bool isKept = true)
    {
        using var stream = FileOf(model, detail).Open(isKept);
        return Shape.Unpack(stream);
    }

    /// <summary>It lies on the disk, and is read in a moment.</summary>
    public static bool IsMade(Model model, Detail detail) => FileOf(model, detail).IsMade;

    /// <summary>most: points, and triangles.</summary>
    public static Shape Make(Piece[] pieces, Detail detail, int most = Shape.None - 1)
    {
        // Very large models get larger triangles, instead of more than a mesh can hold.
        for (float coarser = 1; ; coarser *= 1.5f)
            if (new MeshBuilder(pieces, detail, coarser).Build(most) is { } shape)
                return shape;
    }

    static BuiltFile FileOf(Model model, Detail detail) =>
        new($"clay {detail} {Version}", model.Source, () => Make(model.Pieces, detail).Pack());
}
