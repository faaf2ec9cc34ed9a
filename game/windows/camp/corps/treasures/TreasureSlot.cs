using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>One of the two pockets for a treasure.</summary>
public sealed class TreasureSlot : Component
{
    public Image Icon = null!;
    public Label Text_Name = null!;

    /// <param name="treasure">An empty row for an empty pocket.</param>
    public void Show(Treasure_Treasure treasure, Action<Treasure_Treasure> onTap)
    {
        bool isFilled = treasure.skillId > 0;
        Icon.Node.Active = isFilled;
        Text_Name.Text = Say(isFilled ? treasure.name : "选择宝物");
        Text_Name.Colour = Colour.White.WithAlpha(isFilled ? 1 : .6f);
        if (!isFilled)
            return;
        Icon.Sprite = SpriteManager.GetCharUI(treasure.icon_Name);
        Icon.Get<ButtonCtrl>()!.onClick = () => onTap(treasure);
    }
}
