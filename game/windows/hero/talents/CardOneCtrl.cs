/*
 * Draws a talent as a card, in its known or its locked look. InitCard stores the card and calls
 * UpdateUI, which can be called again whenever the level or the language changes. It reads the
 * stored card afresh, so a change to that object shows at the next call.
 */
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>A talent as a card.</summary>
public sealed class CardOneCtrl : Component
{
    // By quality, from 1.
    static readonly Colour[] mLevelColors = [Colour.Parse("#bbbbbb"), Colour.Parse("#4ca9f0"), Colour.Parse("#c86cff")];

    public ButtonCtrl button = null!;
    public Group mCanvas = null!;
    public Image Image_Icon = null!;
    public Image Image_Quality = null!;
    public Image Image_Unknow = null!;
    public Label Text_Level = null!;
    public Label Text_Name = null!;

    /// <summary>
    /// Null until InitCard has run, so UpdateUI must not be called before it.
    /// </summary>
    public LocalSave.CardOne carddata { get; private set; } = null!;

    /// <summary>The harvest talent has no number to show.</summary>
    public static bool IsHarvest(LocalSave.CardOne card) =>
        card.data!.BaseAttributes.Any(static attribute => attribute.Contains("Global_HarvestLevel"));

    public void InitCard(LocalSave.CardOne card)
    {
        carddata = card;
        UpdateUI();
    }

    public void UpdateUI()
    {
        var row = carddata.data!;
        // A group without a picture of its own falls back to the one of "101".
        Image_Icon.Sprite = SpriteManager.GetCard(row.GroupID) ?? SpriteManager.GetCard("101");
        Image_Quality.Sprite = SpriteManager.GetCard($"CardUI_Quality{row.Quality}");
        Image_Unknow.Sprite = SpriteManager.GetCard($"CardUI_Unknow{row.Quality}");
        Image_Icon.Node.Active = carddata.Unlock;
        Image_Unknow.Node.Active = !carddata.Unlock;
        Text_Level.Node.Parent!.Active = carddata.Unlock;
        // Quality 1 takes the first colour and 3 the last; values outside that range take the
        // nearest one.
        Text_Level.Colour = mLevelColors[Math.Clamp(row.Quality, 1, mLevelColors.Length) - 1];
        Text_Level.Text = carddata.IsMaxLevel ? Say("Max_Level") : $"{Say("CardUI_Level")} {carddata.level}";
        Text_Name.Text = Say(carddata.Unlock ? $"宝物名称{carddata.CardID}" : "CardUI_Lock");
    }
}
