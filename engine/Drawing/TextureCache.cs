namespace Engine.Drawing;

/// <summary>
/// Keeps the pictures that can be read again from piling up on the card: beyond a budget, those that have not been drawn
/// for longest give way, and come back when they are next drawn.
/// </summary>
static class TextureCache
{
    const long UsualBudgetBytes = 32 << 20;
    const long BudgetBesideRoomBytes = 22 << 20;

    /// <summary>What was drawn so lately is still in sight, and stays whatever it costs.</summary>
    const int FreshFrames = 20;

    static readonly List<Texture> loaded = [];

    internal static long Bytes { get; private set; }

    static long BudgetBytes => StillRoom.Picture == null ? UsualBudgetBytes : BudgetBesideRoomBytes;

    /// <summary>Makes room for a texture that is about to be loaded.</summary>
    internal static void Admit(Texture texture)
    {
        while (Bytes + texture.Bytes > BudgetBytes && Stalest() is { UnusedFrames: > FreshFrames } stale)
            stale.Release();
        loaded.Add(texture);
        Bytes += texture.Bytes;
    }

    /// <summary>
    /// Before something large is made. A software driver then gets memory that was just in use, which is several times as
    /// fast as fresh memory.
    /// </summary>
    internal static void DropStale()
    {
        while (Stalest() is { UnusedFrames: > FreshFrames } stale)
            stale.Release();
    }

    internal static void Remove(Texture texture)
    {
        if (loaded.Remove(texture))
            Bytes -= texture.Bytes;
    }

    static Texture? Stalest() => loaded.MaxBy(static texture => texture.UnusedFrames);
}
