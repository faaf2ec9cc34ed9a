using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Qel;

/// <summary>
/// The sprites that belong together, found by name whatever its letter case. Each file of content/atlases is one;
/// a picture is made when it is first asked for.
/// </summary>
public sealed class QelSpriteAtlas(IReadOnlyDictionary<string, string> pictures)
{
    static QelSpriteAtlas() =>
        Resources.Reader(
            "atlases",
            ".txt",
            file => new QelSpriteAtlas(Kit.NamesIn(Path.GetFileNameWithoutExtension(file))!),
            "Atlas"
        );

    /// <summary>Every sprite with the path of its picture.</summary>
    public IReadOnlyDictionary<string, string> Pictures => pictures;

    public Sprite? GetSprite(string spriteName) =>
        pictures.TryGetValue(spriteName, out var path) ? Resources.Load<Sprite>(path) : null;
}
