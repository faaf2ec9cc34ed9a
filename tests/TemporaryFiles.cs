using System.Runtime.CompilerServices;
using Workshop;

namespace Tests;

static class TemporaryFiles
{
    /// <summary>What tests write in passing goes with them, even if they are killed.</summary>
    [ModuleInitializer]
    internal static void KeepTogether() => TemporaryFolder.Make();
}
