using Engine.Interface;

namespace Kilnheart;

/// <summary>The emblem of the corps on the shield of a rank.</summary>
public sealed class CorpsEmblem : Component
{
    public Image image_Icon = null!;

    public void Show(Mercenary_Mercenary level)
    {
        Get<Image>()!.Sprite = CorpsLevels.Shield(level);
        image_Icon.Sprite = SpriteManager.GetMercenaryIcon(LocalSave.Instance.GetUserInfo().MercenaryIcon);
    }
}
