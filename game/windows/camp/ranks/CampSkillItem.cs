/*
 * Shows one skill from a camp's list, with its rank, its kind and whether it is learnt or still
 * locked. Init does all the work and runs again after each lesson, taking the current state from
 * the camp; a tap to learn hands the row itself to the window, which reads Key, SkillId and
 * NeededPosition from it.
 */
using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>One skill that a camp teaches. Its icon opens what it does.</summary>
public sealed class CampSkillItem : Component
{
    public Image Icon = null!;
    public ButtonCtrl Button_Detail = null!;
    public Label Text_Name = null!;
    public Label Text_Rank = null!;
    public Label Text_SkillType = null!;
    public Label Text_RoleType = null!;
    public Node Learnt = null!;
    public ButtonCtrl Button_Learn = null!;
    public Node Lock = null!;

    /// <summary>Its name in the camp's list of what was learnt.</summary>
    public string Key { get; private set; } = "";
    public int SkillId { get; private set; }
    public int NeededPosition { get; private set; }

    public void Init(LocalSave.CampOne camp, Goods_goods.NormalGood skill, Action<CampSkillItem> onLearn)
    {
        Key = skill.goodType ?? "";
        NeededPosition = TableTool.Column.Whole(skill.value3);
        SkillId = TableTool.Column.Whole(skill.value4);
        Icon.Sprite = SpriteManager.GetCharUI(Key);
        Text_Name.Text = Say(SkillDetailUICtrl.FirstLevelOf(SkillId).Name);
        Text_Rank.Text = Say(camp.PositionName(NeededPosition));
        Text_SkillType.Text = Say(skill.value1);
        Text_RoleType.Text = Say(skill.value2);
        Button_Learn.onClick = () => onLearn(this);
        Button_Detail.onClick = () => SkillDetailUICtrl.Open(SkillId);

        // Learnt and locked are judged apart: the first by the key in the camp's list, the second
        // by rank, where holding exactly the needed rank is enough.
        Learnt.Active = camp.LearnSkill.Contains(Key);
        Button_Learn.Node.Active = !Learnt.Active;
        Lock.Active = camp.NowPoisition < NeededPosition;
        // A locked skill keeps its button, merely darkened, so that a tap can be answered with the
        // reason.
        Button_Learn.Get<Image>()!.Sprite = Resources.Load<Sprite>(Lock.Active ? "UI/button-dark" : "UI/button-green");
        Get<Image>()!.Sprite = SpriteManager.GetCharUI(Learnt.Active ? "DK_2" : "DK_1");
    }
}
