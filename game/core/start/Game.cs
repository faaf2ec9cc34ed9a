using System.Runtime.CompilerServices;
using Engine.App;

namespace Kilnheart;

public static class Game
{
    /// <summary>Raised by <see cref="Reset"/>. A class with static state of its own puts it back here.</summary>
    internal static event Action? Resetting;

    /// <summary>
    /// Forgets a game as if its process had been killed, so that the next one in this process starts as the first did.
    /// Every game without a window begins and ends with it.
    /// </summary>
    public static void Reset()
    {
        WindowUI.DeInit();
        World.Clear();
        LocalSave.Kill();
        Facade.RemoveCore(Facade.DefaultKey);
        Engine.Files.Preferences.Forget();
        SaveTroubles.Clear();
        Resetting?.Invoke();
    }

#pragma warning disable CA2255 // tests start games without touching this class
    [ModuleInitializer]
    internal static void ResetAroundEveryRehearsal() => Rehearsal.Forgetting += Reset;
#pragma warning restore CA2255
}
