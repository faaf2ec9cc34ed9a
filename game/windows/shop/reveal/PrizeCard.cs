using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>One prize, large, on the plate of its quality.</summary>
public sealed class PrizeCard : Component
{
    /// <summary>The share of light that the plate keeps, so that a silhouette stands out on it.</summary>
    const float PlateLight = .55f;

    public Image Image_BG = null!;
    public Image Image_Icon = null!;
    public Label Text_Count = null!;
    public Node[] Star = [];

    /// <summary>Black makes a silhouette of it.</summary>
    public Colour Tint
    {
        get => Image_Icon.Colour;
        set
        {
            Image_BG.Colour = Colour.Mix(value, Colour.White, PlateLight);
            Image_Icon.Colour = value;
        }
    }

    public void Show(Prize prize)
    {
        Image_BG.Sprite = prize.LargePlate;
        Image_Icon.Sprite = Prize.Enlarged(prize.Icon);
        Text_Count.Text = prize.CountText;
        foreach (var (index, star) in Star.Index())
            star.Active = index < prize.Stars;
    }
}
