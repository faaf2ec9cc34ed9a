using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>One rank of a camp, with its price and the skill that is taught at it.</summary>
public sealed class PromotionItem : Component
{
    static readonly string[] medals = ["UI/medal-orange", "UI/medal-grey", "UI/medal-gold"];

    public Image Band = null!;
    public Image Picture = null!;
    public Label Text_Name = null!;
    public Label Text_Cost = null!;
    public Node Lesson = null!;
    public Image Image_Skill = null!;
    public Label Text_Skill = null!;
    public ButtonCtrl Button_Up = null!;
    public Label Text_Up = null!;
    public Node Reached = null!;

    /// <summary>From 1; the rank at which everybody begins has no row.</summary>
    public int Position { get; private set; }
    public int Cost { get; private set; }

    public void Init(LocalSave.CampOne camp, Goods_goods.NormalGood rank, Action<PromotionItem> onClick)
    {
        Cost = TableTool.Column.Whole(rank.value1);
        Position = TableTool.Column.Whole(rank.value2);
        Text_Name.Text = $"{Say("申请成为")} <color=#94FF99>{Say(rank.goodType)}</color>";
        bool isAffordable = camp.NowPoisition >= Position || Camps.Prestige >= Cost;
        string costColour = isAffordable ? "#94FF99" : "#ff8a8a";
        Text_Cost.Text = SayValue("消耗", $"{Say("声望")} <color={costColour}>{Digits.Grouped(Cost)}</color>");
        Text_Up.Text = Say("CampFunPromotion");
        Reached.Active = camp.NowPoisition >= Position;
        Button_Up.Node.Active = !Reached.Active;
        Button_Up.onClick = () => onClick(this);
        Picture.Sprite = Resources.Load<Sprite>(medals[Math.Clamp(Position, 1, medals.Length) - 1]);

        var (card, band, button) = (Position - camp.NowPoisition) switch
        {
            <= 0 => ("UI/card", "UI/row-head-green", "UI/button-dark"),
            1 => ("UI/card-chosen", "UI/row-head-gold", isAffordable ? "UI/button-yellow" : "UI/button-dark"),
            _ => ("UI/card", "UI/row-head-purple", "UI/button-dark"),
        };
        Get<Image>()!.Sprite = Resources.Load<Sprite>(card);
        Band.Sprite = Resources.Load<Sprite>(band);
        Button_Up.Get<Image>()!.Sprite = Resources.Load<Sprite>(button);
        ShowLesson(camp.Skill.Find(skill => skill.value3 == rank.value2));
    }

    void ShowLesson(Goods_goods.NormalGood? skill)
    {
        Lesson.Active = skill != null;
        if (skill == null)
            return;
        Image_Skill.Sprite = SpriteManager.GetCharUI(skill.goodType);
        Text_Skill.Text = Say(SkillDetailUICtrl.FirstLevelOf(TableTool.Column.Whole(skill.value4)).Name);
    }
}
