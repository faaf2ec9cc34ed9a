/*
 * Gives BattleModuleData three delegates that look up the battle's state at each call. The runtime
 * runs Connect by itself, so nothing has to call it.
 */
using System.Runtime.CompilerServices;

namespace Kilnheart;

/// <summary>Answers what the run's data asks of the battle.</summary>
static class RunHooks
{
#pragma warning disable CA2255 // before any run
    [ModuleInitializer]
    internal static void Connect()
    {
        BattleModuleData.IsRoomCleared = static () => GameLogic.Room is { IsCleared: true };
        // Without a hero the answer is false.
        BattleModuleData.IsHeroDead = static () => GameLogic.Self?.GetIsDead() == true;
        BattleModuleData.HasChallenge = static () => RunChallenge.Exists;
    }
#pragma warning restore CA2255
}
