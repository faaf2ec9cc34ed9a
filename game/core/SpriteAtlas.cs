using Engine.Assets;
using Engine.Drawing;

namespace Qel;

/// The sprites that belong together, found by name whatever its letter case. A file of content/atlases says which picture each one is:
///   Currency_Gold UI/coin
///   Rank{i} repeat=1..9 clay/emblems/rank-{i}@96
/// A picture is made when it is first asked for.
public sealed class QelSpriteAtlas
{
    readonly Dictionary<string, string> pictures = new(StringComparer.OrdinalIgnoreCase);

    static QelSpriteAtlas() => Resources.Reader("atlases", ".txt", file => new QelSpriteAtlas(Entry.Read(file)), "Atlas");

    public QelSpriteAtlas(IEnumerable<Entry> entries)
    {
        foreach (var e in entries.SelectMany(Rows.Of))
        {
            if (e.Words is not [var name, var picture]) throw e.Wrong("Each line is a name and the path of its picture: Currency_Gold UI/coin");
            if (!pictures.TryAdd(name, picture)) throw e.Wrong($"There are two sprites \"{name}\"; letter case doesn't tell them apart.");
            e.Has("repeat");
            e.Finish(2);
        }
    }

    /// Every sprite with the path of its picture.
    public IReadOnlyDictionary<string, string> Pictures => pictures;

    public Sprite? GetSprite(string spriteName) => pictures.TryGetValue(spriteName, out var path) ? Resources.Load<Sprite>(path) : null;
}
