using System.Runtime.CompilerServices;
using Engine.App;

namespace Tests;

static class SameDevice
{
    /// <summary>Tests without a game find the same language and screen on every machine, as games without a window do.</summary>
    [ModuleInitializer]
    internal static void Pretend() => Device.Pretended = new();
}
