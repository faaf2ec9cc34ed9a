using Engine.Interface;
using Qel.UI;

namespace Kilnheart;

/// <summary>A treasure in the grid.</summary>
public sealed class TreasureItemChild : Component
{
    public Image Icon = null!;
    public Label Text_Name = null!;
    public Label Text_Level = null!;
    public Node Locked = null!;
    public Node Equipped = null!;

    public Treasure_Treasure curData { get; private set; } = null!;

    public void Init(Treasure_Treasure row, Action<Treasure_Treasure> onTap)
    {
        curData = row;
        Icon.Sprite = SpriteManager.GetCharUI(row.icon_Name);
        Text_Name.Text = Say(row.name);
        int level = TreasureSkillItem.LevelOf(row);
        Text_Level.Text = $"{Say("CardUI_Level")} {level}";
        Text_Level.Node.Active = level > 0;
        bool isLocked = row.level == 0;
        Locked.Active = isLocked;
        foreach (var grey in Node.GetAllBelow<GrayColor>())
            grey.On = isLocked;
        Equipped.Active = TreasureSkillItem.CheckIsEnquip(row);
        Get<ButtonCtrl>()!.onClick = () => onTap(row);
    }
}
