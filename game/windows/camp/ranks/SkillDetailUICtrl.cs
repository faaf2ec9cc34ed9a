using Engine.Interface;

namespace Kilnheart;

public sealed class SkillDetailMediator() : MediatorBase("SkillDetailPanel");

public sealed class SkillProxy(SkillProxy.Transfe data) : Proxy(NAME, data)
{
    public const string NAME = "SkillProxy";

    public sealed class Transfe
    {
        public int SkillId;
    }
}

/// <summary>What a skill of the corps gives at its first level.</summary>
public sealed class SkillDetailUICtrl : MediatorCtrlBase
{
    public Label Text_Title = null!;
    public Label Text_Name = null!;
    public Label Text_Content = null!;
    public Image Image_Skill = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    SkillProxy.Transfe? transfer;

    static MercenarySkill_MercenarySkillModel Skills => LocalModelManager.Instance.MercenarySkill_MercenarySkillModel;

    public static MercenarySkill_MercenarySkill FirstLevelOf(int skillId) =>
        Skills.GetMercenarySkillByskillIdAndLevel(skillId, 1);

    public static void Open(int skillId)
    {
        Facade.Instance.RegisterProxy(new SkillProxy(new() { SkillId = skillId }));
        WindowUI.ShowWindow(WindowID.WindowID_SkillDetail);
    }

    public override void OnInit()
    {
        Button_Close.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_SkillDetail);
        Button_Shadow.onClick = Button_Close.onClick;
    }

    public override void OnOpen() => WindowArguments.Take(SkillProxy.NAME, nameof(SkillDetailUICtrl), ref transfer);

    public override void OnLanguageChange()
    {
        var skill = FirstLevelOf(transfer?.SkillId ?? 0);
        Text_Title.Text = Say("技能详情");
        Text_Name.Text = Say(skill.Name);
        Image_Skill.Sprite = SpriteManager.GetCharUI(skill.Name);
        Text_Content.Text = MercenarySkillItem.BonusOf(skill) + ","; // meant so: the last bonus ends like the others
    }
}
