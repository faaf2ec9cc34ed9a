using System.Reflection;

namespace Kilnheart;

/// <summary>Values that a build is made with: see settings.props.</summary>
public static class BuildSettings
{
    static readonly Dictionary<string, string> all = typeof(BuildSettings)
        .Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .ToDictionary(setting => setting.Key, setting => setting.Value ?? "");

    public static string Get(string name) => all[name];
}
