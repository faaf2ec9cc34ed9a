using Engine.Interface;

namespace Kilnheart;

/// <summary>A treasure's picture and name, what it does, and how long it rests.</summary>
public sealed class TreasureCard : Component
{
    public Image Icon = null!;
    public Label Text_Name = null!;
    public Label Text_Info = null!;
    public Label Text_Rest = null!;

    public void Show(Treasure_Treasure treasure)
    {
        var texts = GameLogic.Hold.Language;
        string strength = $"{MathF.Round(treasure.proptyNum * 100)}%";
        Icon.Sprite = SpriteManager.GetCharUI(treasure.icon_Name);
        Text_Name.Text = texts.GetLanguageByTID(treasure.name);
        Text_Info.Text = string.Format(texts.GetLanguageByTID(treasure.describe), strength, treasure.stayTime);
        Text_Rest.Text = $"{texts.GetLanguageByTID("技能冷却")}: {treasure.cdTime} {texts.GetLanguageByTID("秒")}";
    }
}
