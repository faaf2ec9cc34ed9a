using Engine.Interface;

namespace Kilnheart;

/// <summary>A square that shows one thing on the plate of its quality, and tells its owner of a tap.</summary>
public abstract class CellBase : Component
{
    static readonly NumberTexts plates = new("CharUI_Quality{0}");
    static readonly NumberTexts counts = new("x{0}");

    public ButtonCtrl mButton = null!;
    public Image Image_BG = null!;
    public Image Image_Icon = null!;

    int bgquality = -1;

    public void SetButtonEnable(bool value) => mButton.On = value;

    public void SetBGShow(bool value) => Image_BG.Node.Active = value;

    /// <summary>0 is the plate of currencies.</summary>
    public virtual void SetBGQuality(int quality)
    {
        if (quality == bgquality)
            return;
        bgquality = quality;
        Image_BG.Sprite = SpriteManager.GetCharUI(plates[quality]);
    }

    /// <summary>Gems of two neighbouring stages share a plate.</summary>
    public static int QualityOfGem(int stage) =>
        stage switch
        {
            1 or 2 => 2,
            3 or 4 => 4,
            _ => stage,
        };

    /// <summary>Shows the first so many stars, and their row only if there are any.</summary>
    protected static void ShowStars(Node[] stars, int count)
    {
        stars[0].Parent!.Active = count > 0;
        for (int i = 0; i < stars.Length; i++)
            stars[i].Active = i < count;
    }

    /// <summary>The texts of small counts are kept: a bag that scrolls shows many of them.</summary>
    protected static string CountText(long count) =>
        count is >= 0 and < Digits.SmallestGrouped ? counts[(int)count] : $"x{Digits.Grouped(count)}";

    protected static void ShowBadge(RedNodeCtrl badge, RedNodeType type)
    {
        badge.SetType(type);
        badge.Value = 1;
    }

    protected override void Created() => mButton.onClick = OnClickButton;

    protected abstract void OnClickButton();
}
