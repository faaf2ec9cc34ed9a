using Engine.Interface;

namespace Kilnheart;

/// <summary>A plainer treasure cell, whose tap puts the treasure straight into one pocket.</summary>
public sealed class TreasureItem : Component
{
    public Image Icon = null!;
    public Label Text_Level = null!;
    public Node Locked = null!;

    static LocalSave Save => LocalSave.Instance;

    public void Init(Treasure_Treasure row, bool fillsLeft)
    {
        var owned = Save.GetTreasureInfo();
        bool isLocked = row.roleId < 1 && !owned.GetAllTreasureData().Exists(one => one.skillId == row.skillId);
        int level = isLocked ? row.level : owned.GetLevel(row.skillId);
        Icon.Sprite = SpriteManager.GetCharUI(row.icon_Name);
        Text_Level.Text = $"{Say("CardUI_Level")} {level}";
        Locked.Active = isLocked;
        Get<ButtonCtrl>()!.onClick = () =>
        {
            if (isLocked)
                TipsUIManager.Instance.ShowText(row.Tips);
            else if (fillsLeft)
                PutLeft(row.skillId);
            else
                PutRight(row.skillId);
        };
    }

    static void PutLeft(int treasure)
    {
        if (Save.GetUserInfo().EquipTreasureRight == treasure)
            TipsUIManager.Instance.ShowText("右边已装备");
        else
            Save.SetUserTreasureLeft(treasure);
    }

    static void PutRight(int treasure)
    {
        if (Save.GetUserInfo().EquipTreasureLeft == treasure)
            TipsUIManager.Instance.ShowText("左边已装备");
        else
            Save.SetUserTreasureRight(treasure);
    }
}
