/*
 * Shows a hero's portrait, name, power and super skill, and a row for each listed attribute above
 * zero. Show works out the hero's totals, LinesOf turns them into lines in a fixed order with null
 * where there is nothing to tell, and the remaining lines fill the rows. This is no window of its
 * own: Show activates the node, and either button deactivates it again.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>A sheet on the equipment page: all that a hero brings into a run.</summary>
public sealed class RoleAttributeUICtrl : Component
{
    const float RowHeight = 55;
    const float MostRowsInView = 8.5f;

    public Image Portrait = null!;
    public Label text_name = null!;
    public Label text_power = null!;
    public Image Icon_Super = null!;
    public Label Text_SuperName = null!;
    public Label Text_SuperInfo = null!;
    public Node List = null!;
    public Node Rows = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    public void Show(int hero)
    {
        Node.Active = true;
        WindowUI.CloseWindow(WindowID.WindowID_Power);
        SoundUIType.ePopUI.Play();
        Portrait.Sprite = SpriteManager.GetHeroIcon(hero);
        text_name.Text = Heroes.NameOf(hero);
        text_power.Text = SayValue("战力", LocalSave.Instance.GetPowerByRoleId(hero));
        ShowSuperSkill(SuperSkillBase.OfHero(hero));

        // Made anew for each call, so nothing is carried over from the hero that was shown before.
        var totals = new SelfAttributeData();
        totals.InitUI(hero);
        // OfType passes over the nulls, which leaves the order of the other lines as it was.
        var lines = LinesOf(totals.attribute).OfType<Line>().ToList();
        foreach (
            var (row, line) in Rows.Fill<RoleAttributeItemUI>("UIPanel/CharUI/RoleAttributeRow", lines.Count).Zip(lines)
        )
            row.Init(Say(line.NameId), line.Value);
        // The list grows with its rows up to 8.5 of them: 4 lines give a height of 220, while 12
        // give 467.5 and the rest has to be scrolled to.
        List.Rect!.Height = RowHeight * MathF.Min(lines.Count, MostRowsInView);
        // Undoes the scrolling from an earlier showing.
        Rows.Rect!.Place = Vector2.Zero;
        Get<FrontEventCtrl>()!.Play(show: true);
    }

    protected override void Created() => Button_Close.onClick = Button_Shadow.onClick = () => Node.Active = false;

    void ShowSuperSkill(int id)
    {
        Icon_Super.Sprite = SpriteManager.GetSuperIcon(id);
        // The skill's number is part of the text ids: skill 3 reads SuperSkill_Name3 and
        // SuperSkill_Info3.
        Text_SuperName.Text = Say($"SuperSkill_Name{id}");
        Text_SuperInfo.Text = Say($"SuperSkill_Info{id}");
    }

    /// <summary>
    /// NameId is still a text id, which Show translates, while Value is ready to display. For
    /// percentages 10000 is the whole: a MissRate of .05 becomes 500, and Digits.Percent gets 5.
    /// </summary>
    sealed record Line(string NameId, string Value);

    /// <summary>None for each attribute that the hero has nothing of.</summary>
    static Line?[] LinesOf(EntityAttributeBase set) =>
        [
            Whole("Attr_HPMax", set.HPValue.Value),
            Whole("Attr_Max_MP", set.MaxMp.Value),
            Whole("Up_Attack", set.AttackValue.Value),
            Percent("Up_CritValue%", set.CritValue.ValuePercent),
            Percent("Up_CritRate%", set.CritRate.ValuePercent),
            Whole("Attr_BodyHittedReduce", set.BodyHittedCount.Value),
            Whole("Attr_BulletReduce", set.BulletDefCount.Value),
            Whole("Attr_GJ_Damdge", set.GJ_Damdge.Value),
            Whole("Attr_HFT_Damdge", set.HFT_Damdge.Value),
            Whole("Attr_FZ_Damdge", set.FZ_Damdge.Value),
            Whole("Attr_BS_Damdge", set.BS_Damdge.Value),
            Percent("Up_AttackSpeed%", set.AttackSpeed.ValuePercent),
            Percent("Attr_Att_Poison_Add%", set.Att_PoisonDamge_Add.ValuePercent),
            Percent("Attr_Att_ThunderDamge_Add%", set.Att_ThunderDamge_Add.ValuePercent),
            Percent("Attr_Att_FireDamge_Add%", set.Att_FireDamge_Add.ValuePercent),
            Percent("Attr_Att_IceDamge_Add%", set.Att_IceDamge_Add.ValuePercent),
            Whole("Attr_RE_Hp", set.RE_Hp.Value),
            Percent("Attr_MissRate%", (long)MathF.Round(set.MissRate.Value * 10000)),
        ];

    /// <summary>
    /// Zero and negative values give null, which keeps the attribute off the sheet.
    /// </summary>
    static Line? Whole(string nameId, long value) => value > 0 ? new(nameId, Digits.Grouped(value)) : null;

    /// <param name="fixedPoint">10000 is the whole.</param>
    static Line? Percent(string nameId, long fixedPoint) =>
        fixedPoint > 0 ? new(nameId, Digits.Percent(fixedPoint / 100)) : null;
}
