namespace Kilnheart;

/// <summary>Marks of sections for a profiler. The game is measured by "./kiln bench", so they record nothing.</summary>
public static class ProfilerHelper
{
    public static bool EnableProfilerSample = true;
    public static bool EnableFormatStringOutput = true;

    public static void BeginSample(string formatName, params ReadOnlySpan<object> args) { }

    public static void EndSample() { }
}
