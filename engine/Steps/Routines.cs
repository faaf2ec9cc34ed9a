using Engine.Objects;
namespace Engine.Steps;
public static class Routines { internal static void Run() { } internal static void RunEndOfFrame() { } internal static void StopAll(Component owner) { } }
