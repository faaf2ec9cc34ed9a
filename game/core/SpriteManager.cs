using Engine.Drawing;

namespace Kilnheart;

/// Sprites by what they show. None, and a report, where the atlas lacks one.
public static partial class SpriteManager
{
    public static Sprite? GetEquip(int icon) => ResourceManager.GetSprite("equip", icon.ToString());
    public static Sprite? GetCharUI(string? name) => ResourceManager.GetSprite("charui", name);
    public static Sprite? GetGem(int icon) => ResourceManager.GetSprite("gem", icon.ToString());
}
