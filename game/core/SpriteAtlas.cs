using Engine.Drawing;

namespace Qel;

/// The sprites that belong together, found by name whatever its letter case.
public sealed class QelSpriteAtlas(string tag, List<Sprite?> sprites, List<string> names)
{
    readonly Dictionary<string, int> nameToIndex = [];

    public string tag { get; } = tag;
    public List<Sprite?> sprites { get; } = sprites;

    /// An empty slot is found by its number.
    public void Initialize()
    {
        if (nameToIndex.Count > 0 && nameToIndex.Count >= sprites.Count) return;
        nameToIndex.Clear();
        for (int i = 0; i < sprites.Count; i++) nameToIndex[sprites[i] == null ? i.ToString() : names[i].ToLowerInvariant()] = i;
    }

    public Sprite? GetSprite(string spriteName)
    {
        Initialize();
        return nameToIndex.TryGetValue(spriteName.ToLowerInvariant(), out int at) ? sprites[at] : null;
    }
}
