using Engine.Clay;
using Engine.Platform;
using Engine.Text;

namespace Engine.App;

public static class Housekeeping
{
    /// <summary>
    /// Lets go of what the last scene has left in the caches. It stops the game for a moment, so it belongs behind a
    /// curtain. Without a window it does nothing.
    /// </summary>
    public static void Tidy()
    {
        if (!Window.Open)
            return;
        foreach (var detail in Enum.GetValues<Detail>())
            Model.ForgetMeshes(detail);
        Glyphs.Shrink();
        Flat.Shrink();
        ProcessMemory.GiveBack();
    }
}
