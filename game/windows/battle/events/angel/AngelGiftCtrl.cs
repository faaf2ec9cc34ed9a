using Engine.Interface;

namespace Kilnheart;

/// <summary>A card that shows a skill on offer.</summary>
public sealed class AngelGiftCtrl : Component
{
    public ButtonCtrl button = null!;
    public Image image = null!;
    public Label text_content = null!;

    /// <summary>What shows only on the selected card.</summary>
    public Node[] marks = null!;

    public int SkillId { get; private set; }

    public void Show(int skill)
    {
        SkillId = skill;
        image.Sprite = SpriteManager.GetSkillIconByID(skill);
        text_content.Text = Texts.GetSkillName(skill);
    }

    public void ShowSelected(bool selected)
    {
        foreach (var mark in marks)
            mark.Active = selected;
    }
}
