/*
 * Fills a prize's card and labels; the texts take the lightened colour to stay readable, while the
 * rays, lit only for a rare prize, take the plain colour of its quality.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>One of ten prizes, with its name and quality.</summary>
public sealed class ShopRewardItem : Component
{
    public PrizeCard Card = null!;
    public Label Text_Name = null!;
    public Label Text_Quality = null!;
    public Image Rays = null!;

    public void Init(Prize prize, bool isRare)
    {
        Card.Show(prize);
        Text_Name.Text = prize.Name;
        Text_Name.Colour = prize.TextColour;
        Text_Quality.Text = prize.QualityName;
        Text_Quality.Colour = prize.TextColour;
        Rays.Node.Active = isRare;
        Rays.Colour = prize.Colour;
    }
}
