using Engine.Interface;

namespace Kilnheart;

/// <summary>A learned skill, which gold or contribution raises.</summary>
public sealed class MercenarySkillItem : Component
{
    public Image Icon = null!;
    public Label Text_Name = null!;
    public Label Text_Effect = null!;
    public Label Text_Level = null!;
    public Label Text_Cost = null!;
    public Node Gold = null!;

    /// <summary>Stands for contribution.</summary>
    public Node Merit = null!;
    public Node Full = null!;
    public ButtonCtrl Button_UpGrade = null!;

    MercenarySkill_MercenarySkill curData = null!;

    static LocalSave Save => LocalSave.Instance;
    static MercenarySkill_MercenarySkillModel Table => LocalModelManager.Instance.MercenarySkill_MercenarySkillModel;
    static long Contribution => Save.GetUserInfo().MercenaryContribution;

    public static string BonusOf(MercenarySkill_MercenarySkill skill) =>
        string.Join(", ", Table.GetMercenaryShowAddAttr(skill.GetProptyAdd, IsBaby: false));

    public void Init(MercenarySkill_MercenarySkill row)
    {
        curData = row;
        Icon.Sprite = SpriteManager.GetCharUI(row.icon);
        Text_Name.Text = Say(row.Name);
        Text_Level.Text = $"{Say("CardUI_Level")} {row.Level}";
        string bonus = BonusOf(row);
        Text_Effect.Text = row.isRole == 0 ? bonus : WithValue(Heroes.NameOf(row.isRole), bonus);
        Gold.Active = row.CostsGold;
        Merit.Active = !row.CostsGold;
        string price = Digits.Grouped(row.costNum);
        Text_Cost.Text = row.CostsGold ? price : $"{Digits.Grouped(Contribution)}/{price}";
        bool isAffordable = (row.CostsGold ? Save.GetGold() : Contribution) >= row.costNum;
        Button_UpGrade.SetGray(isAffordable || row.CostsGold); // a lack of gold leads to the money changer
        Text_Cost.Style = isAffordable ? "price" : "lack";
        Button_UpGrade.Node.Active = row.Level < row.MaxLevel;
        Button_UpGrade.onClick = OnclickUpGrade;
        Full.Active = row.Level >= row.MaxLevel;
    }

    void OnclickUpGrade()
    {
        var skill = curData;
        if (skill.Level >= skill.MaxLevel || !(skill.CostsGold ? PayGold() : PayContribution()))
            return;
        Save.GetMercenarySkillInfo().SetOne(skill.skillId, skill.Level + 1);
        SoundUIType.eReward.Play();
        Init(Table.GetMercenarySkillByskillIdAndLevel(skill.skillId, skill.Level + 1));
        Facade.Instance.SendNotification(NotifyConst.MainUI.MernaryUpdate); // the heroes' power has grown
    }

    bool PayGold()
    {
        long missing = curData.costNum - Save.GetGold();
        if (missing > 0)
        {
            WindowUI.ShowGoldBuy(CoinExchangeSource.ETALENT, missing, _ => OnclickUpGrade());
            return false;
        }
        Save.Modify_Gold(-curData.costNum, updateui: true);
        return true;
    }

    bool PayContribution()
    {
        if (Contribution < curData.costNum)
        {
            TipsUIManager.Instance.ShowText("Donate_Not_Enough");
            return false;
        }
        Save.AddContribution(-curData.costNum);
        return true;
    }
}
