namespace Engine.Drawing;

/// <summary>
/// Keeps the pictures that can be read again from piling up on the card: beyond a budget, those that have not been drawn
/// for longest give way, and come back when they are next drawn.
/// </summary>
static class TextureCache
{
    const long BudgetBytes = 48 << 20;

    /// <summary>What was drawn or made so lately stays, whatever it costs.</summary>
    const int FreshFrames = 45 * 60;

    static readonly List<Texture> loaded = [];

    internal static long Bytes { get; private set; }

    internal static void Add(Texture texture)
    {
        loaded.Add(texture);
        Bytes += texture.Bytes;
    }

    internal static void Remove(Texture texture)
    {
        if (loaded.Remove(texture))
            Bytes -= texture.Bytes;
    }

    /// <summary>Between two pictures. It lets go of one texture at most.</summary>
    internal static void Trim()
    {
        if (Bytes <= BudgetBytes)
            return;
        var oldest = loaded[0];
        foreach (var texture in loaded)
            if (texture.UnusedFrames > oldest.UnusedFrames)
                oldest = texture;
        if (oldest.UnusedFrames > FreshFrames)
            oldest.Release();
    }
}
