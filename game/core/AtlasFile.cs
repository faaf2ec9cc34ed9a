/*
 * Reads an atlas file into a QelSpriteAtlas. Register hands Read to Resources as the module loads;
 * Read then turns each entry's two words into a name and a loaded sprite, kept in two lists that
 * share their indexes.
 */
using System.Runtime.CompilerServices;
using Engine.Assets;
using Engine.Drawing;
using Qel;

namespace Kilnheart;

/// The game's names for the pictures of the interface, one file an atlas: Currency_Gold UI/coin
static class AtlasFile
{
#pragma warning disable CA2255 // atlases must be found before anybody has touched this class
    [ModuleInitializer]
    internal static void Register() => Resources.Reader<QelSpriteAtlas>("atlases", ".txt", Read, under: "Atlas");
#pragma warning restore CA2255

    static QelSpriteAtlas Read(string file)
    {
        var names = new List<string>();
        var sprites = new List<Sprite?>();
        foreach (var entry in Entry.Read(file))
        {
            if (entry.Words is not [var name, var picture]) throw entry.Wrong("Each line is a name and the path of its picture: Currency_Gold UI/coin");
            // The sprite is loaded before either list grows, and a missing picture stops the whole
            // atlas, so no name stands without a sprite.
            sprites.Add(Resources.Load<Sprite>(picture) ?? throw entry.Wrong($"There is no picture \"{picture}\"."));
            names.Add(name);
        }
        return new(Path.GetFileNameWithoutExtension(file), sprites, names);
    }
}
