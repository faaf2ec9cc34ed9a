using Engine.Interface;

namespace Kilnheart;

/// <summary>The details of an unlocked treasure, with the buttons that raise it, take it along and put it away.</summary>
public sealed class TreasureSkillItem : Component
{
    public TreasureCard Card = null!;
    public Label Text_Level = null!;
    public Label Text_Bonus = null!;
    public Label Text_Owner = null!;
    public GoodsCost Cost = null!;
    public Node Full = null!;
    public ButtonCtrl Button_Raise = null!;
    public ButtonCtrl Button_Equip = null!;
    public ButtonCtrl Button_UnEquip = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    Treasure_Treasure curData = null!;

    static LocalSave Save => LocalSave.Instance;
    static LocalSave.UserInfo User => Save.GetUserInfo();

    static bool ArePocketsFull => User.EquipTreasureLeft > 0 && User.EquipTreasureRight > 0;

    bool IsHeros => curData.roleId > 0;
    bool IsOfAnotherHero => Save.IsOfAnotherHero(curData, Save.CurRole);

    MercenarySkill_MercenarySkill HeroSkill => SkillOf(curData.roleId);

    (int Level, int MaxLevel, int Price) Growth =>
        IsHeros
            ? (LevelOf(curData), HeroSkill.MaxLevel, HeroSkill.costNum)
            : (curData.level, curData.maxLevel, curData.costUpNum);

    /// <summary>0 for a treasure that is locked. A hero's is never locked, even while no camp has taught its skill.</summary>
    public static int LevelOf(Treasure_Treasure treasure) =>
        treasure.roleId > 0 ? Math.Max(1, SkillOf(treasure.roleId).Level) : treasure.level;

    /// <summary>A hero's treasure grows with that hero's corps skill. An empty row until the skill is learned.</summary>
    static MercenarySkill_MercenarySkill SkillOf(int hero) =>
        LocalModelManager.Instance.MercenarySkill_MercenarySkillModel.GetCurRoleSkill(
            hero,
            Save.GetMercenarySkillInfo().GetMDataLevelByRoleId(hero)
        );

    public static bool CheckIsEnquip(Treasure_Treasure treasure) =>
        treasure.skillId == User.EquipTreasureLeft || treasure.skillId == User.EquipTreasureRight;

    /// <summary>For testers: plenty of all goods.</summary>
    public static void TestAdd()
    {
        const int Plenty = 100000;
        foreach (int goods in LocalModelManager.Instance.TreasureCurrency_TreasureCurrencyModel.GetBeanKeyList())
            Save.GetTreasureCurrencyInfo().AddNum(goods, Plenty);
    }

    public void Open(Treasure_Treasure treasure)
    {
        curData = treasure;
        Node.Active = true;
        Get<FrontEventCtrl>()!.Play(show: true);
        RefreshPage();
    }

    protected override void Created()
    {
        Button_Close.onClick = Button_Shadow.onClick = OnclickClose;
        Button_Raise.onClick = OnclickUpGrade;
        Button_Equip.onClick = OnclickEnquip;
        Button_UnEquip.onClick = OnclickUnEnquip;
    }

    static void RefreshCorps() => Facade.Instance.SendNotification(NotifyConst.MainUI.MernaryUpdate);

    void RefreshPage()
    {
        var (level, maxLevel, price) = Growth;
        bool canGrow = maxLevel > 0; // a hero's treasure can't until a camp has taught the hero's skill
        Card.Show(curData);
        Text_Level.Text = $"{Say("CardUI_Level")} {level}{(canGrow ? $"/{maxLevel}" : "")}";
        Text_Bonus.Node.Active = IsHeros;
        if (IsHeros)
            Text_Bonus.Text = canGrow ? MercenarySkillItem.BonusOf(HeroSkill) : Say("Corps_NoSkills");
        Text_Owner.Node.Active = IsHeros;
        if (IsHeros)
            Text_Owner.Text = Say("Treasure_Owner", Heroes.NameOf(curData.roleId));
        Button_Raise.Node.Active = level < maxLevel;
        Full.Active = canGrow && level >= maxLevel;
        Cost.Show(curData.upCurrency, price);
        Button_Equip.Node.Active = !CheckIsEnquip(curData);
        Button_Equip.SetGray(!IsOfAnotherHero && !ArePocketsFull); // grey only warns: a tap says why
        Button_UnEquip.Node.Active = CheckIsEnquip(curData);
    }

    void OnclickUpGrade()
    {
        var (level, maxLevel, price) = Growth;
        if (level >= maxLevel || !GoodsCost.TryPay(curData.upCurrency, price))
            return;
        if (IsHeros)
            Save.GetMercenarySkillInfo().SetOne(HeroSkill.skillId, level + 1);
        else
        {
            Save.GetTreasureInfo().SetOne(curData.skillId, level + 1);
            var table = LocalModelManager.Instance.Treasure_TreasureModel;
            curData = table.GetMercenarySkillByskillIdAndLevel(curData.skillId, level + 1);
        }
        RefreshPage();
        RefreshCorps();
    }

    void OnclickEnquip()
    {
        CorpsTutorial.End();
        if (CheckIsEnquip(curData))
            return;
        if (IsOfAnotherHero)
        {
            TipsUIManager.Instance.ShowText("职业不符,请重新选择");
            return;
        }
        if (ArePocketsFull)
            TipsUIManager.Instance.ShowText("Unistall_Equip_Tips");
        else if (User.EquipTreasureLeft < 1)
            Save.SetUserTreasureLeft(curData.skillId);
        else
            Save.SetUserTreasureRight(curData.skillId);
        OnclickClose();
    }

    void OnclickUnEnquip()
    {
        if (User.EquipTreasureLeft == curData.skillId)
            Save.SetUserTreasureLeft(0);
        else if (User.EquipTreasureRight == curData.skillId)
            Save.SetUserTreasureRight(0);
        OnclickClose();
    }

    void OnclickClose()
    {
        Node.Active = false;
        RefreshCorps();
    }
}
