using Engine.Animation;
using Engine.Assets;
using Engine.Audio;
using Engine.Drawing;
using Engine.Files;
using Qel;

namespace Kilnheart;

/// <summary>Loads every asset by its path, and keeps sprite atlases for as long as they are in use.</summary>
public static class ResourceManager
{
    const string ATLAS_PATH = "Atlas";
    const float remove_time = 300,
        sweep_time = 33;

    static readonly Type[] kinds =
    [
        typeof(Template),
        typeof(Sprite),
        typeof(Texture),
        typeof(Sound),
        typeof(Clip),
        typeof(ClipSet),
        typeof(QelSpriteAtlas),
        typeof(TableFile),
    ];

    sealed class ResourceData
    {
        public QelSpriteAtlas? atlas;
        public double time;
    }

    static readonly Dictionary<string, ResourceData> mAtlasList = [];
    static readonly Dictionary<string, string> atlasPaths = [];
    static readonly HashSet<string> cacheLoadKey = [];
    static readonly Dictionary<string, byte[]> bundleDict = [];

    static ResourceManager() =>
        Game.Resetting += static () =>
        {
            cacheLoadKey.Clear();
            bundleDict.Clear();
        };

    /// <summary>The asset; none, and one warning, where it is missing. Paths that could lead out of the game's own folders name none.</summary>
    public static T? Load<T>(string path)
        where T : class => IsSafe(path) ? Resources.Load<T>(path) : null;

    /// <summary>For what may well be missing: nobody is warned.</summary>
    public static bool TryLoad<T>(string path, out T? t)
        where T : class
    {
        t = null;
        return IsSafe(path) && Resources.TryLoad(path, out t);
    }

    /// <summary>Whether there is an asset of any kind at this path.</summary>
    public static bool TryLoad(string path) => IsSafe(path) && Array.Exists(kinds, kind => Resources.Has(kind, path));

    static bool IsSafe(string path) => !Path.IsPathRooted(path) && !path.Split('/', '\\').Contains("..");

    /// <summary>Loads ahead, once a path.</summary>
    public static void CacheLoad(string path)
    {
        if (cacheLoadKey.Add(path))
            Load<Template>(path);
    }

    public static void ClearCacheLoad() => cacheLoadKey.Clear();

    /// <summary>What a file of bundled data in the player's folder holds. It is read once.</summary>
    public static byte[]? GetAssetBundle(string bundlePath)
    {
        if (
            !bundleDict.TryGetValue(bundlePath, out var bundle)
            && IsSafe(bundlePath)
            && DataFolder.Read(bundlePath) is { } read
        )
            bundleDict.Add(bundlePath, bundle = read);
        return bundle;
    }

    public static Sprite? GetSprite(string atlasName, string? spriteName)
    {
        if (!atlasPaths.TryGetValue(atlasName, out string? path))
            atlasPaths[atlasName] = path = $"{ATLAS_PATH}/{atlasName.ToLowerInvariant()}";
        if (GetAtlas(path) is not { } atlas)
        {
            SdkManager.Bugly_Report(
                "ResourceManager.GetSprite",
                Utils.FormatString("GetAtlas[{0}] is not found!", path)
            );
            return null;
        }
        var sprite = spriteName == null ? null : atlas.GetSprite(spriteName);
        if (sprite == null && spriteName != "element1201")
            SdkManager.Bugly_Report(
                "ResourceManager.GetSprite",
                Utils.FormatString("GetAtlas[{0}] sprite:{1} is not found!", path, spriteName)
            );
        return sprite;
    }

    public static QelSpriteAtlas? GetAtlas(string name)
    {
        if (!mAtlasList.TryGetValue(name, out var data))
            mAtlasList.Add(name, data = new());
        data.atlas ??= Load<QelSpriteAtlas>(name);
        data.time = Clock.RealSeconds;
        return data.atlas;
    }

    /// <summary>Starts letting go of idle atlases, one at a time.</summary>
    public static void Init() => Tweens.Sequence().Unscaled().Wait(sweep_time).Call(Sweep).Repeat();

    internal static void Sweep()
    {
        foreach (var (path, data) in mAtlasList)
            if (data.atlas != null && Clock.RealSeconds - data.time > remove_time)
            {
                mAtlasList.Remove(path);
                Resources.Release(data.atlas);
                return;
            }
    }

    public static void UnloadUnused()
    {
        ClearPool();
        Resources.ReleaseUnused();
    }

    public static void ClearPool() => GameObjectPool.Clear();

    public static void Release(object asset) => Resources.Release(asset);
}
