using System.Reflection;

namespace Kilnheart;

/// <summary>Values that a build is made with: see settings.props.</summary>
public static class BuildSettings
{
    static readonly Dictionary<string, string> all = typeof(BuildSettings)
        .Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .ToDictionary(setting => setting.Key, setting => setting.Value ?? "");

    static readonly Dictionary<string, string> overridden = [];

    static BuildSettings() => Game.Resetting += overridden.Clear;

    public static string Get(string name) => overridden.GetValueOrDefault(name) ?? all[name];

    /// <summary>For tests and tools: as if the build had been made with this value, until the game is reset.</summary>
    internal static void Override(string name, string value) => overridden[name] = value;
}
