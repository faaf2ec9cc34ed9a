/*
 * Fills one drop tile with the sprites named by the icon and the quality, and shows its star row
 * only for a positive count.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>A piece that a chapter is known to drop.</summary>
public sealed class StageDropUIItem : Component
{
    public Image img_Icon = null!;
    public Image img_Bg = null!;
    public Node obj_starParent = null!;

    public void Show(string icon, string quality, int stars)
    {
        img_Icon.Sprite = SpriteManager.GetStageDropIcon(icon);
        img_Bg.Sprite = SpriteManager.GetCharUI("CharUI_Quality" + quality);
        obj_starParent.Active = stars > 0;
        // With 2 stars, children 0 and 1 light up.
        foreach (var (index, star) in obj_starParent.Children.Index())
            star.Active = index < stars;
    }
}
