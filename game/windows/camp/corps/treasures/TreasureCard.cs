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
        string strength = Digits.Percent(MathF.Round(treasure.proptyNum * 100));
        Icon.Sprite = SpriteManager.GetCharUI(treasure.icon_Name);
        Text_Name.Text = Say(treasure.name);
        // Most of these texts have a place for one of the two at most, which Say would report.
        Text_Info.Text = string.Format(Say(treasure.describe), strength, treasure.stayTime);
        Text_Rest.Text = SayValue("技能冷却", Texts.GetSecond(treasure.cdTime));
    }
}
