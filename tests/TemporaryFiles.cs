using System.Runtime.CompilerServices;
using Engine.Files;
using Workshop;

namespace Tests;

static class TemporaryFiles
{
    /// <summary>What tests write in passing goes with them, even if they are killed. So does a player without a folder.</summary>
    [ModuleInitializer]
    internal static void KeepTogether() => DataFolder.Home = Path.Combine(TemporaryFolder.Make(), "player");
}
