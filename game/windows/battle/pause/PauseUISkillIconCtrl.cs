using Engine.Interface;

namespace Kilnheart;

/// <summary>A skill's icon with its name.</summary>
public sealed class PauseUISkillIconCtrl : Component
{
    public Image image = null!;
    public Label Text_SkillID = null!;
    public Node selectImage = null!;
    public ButtonCtrl btnSelect = null!;

    public int SkillId { get; private set; }

    /// <summary>onTap: told the skill; without it the icon takes no taps.</summary>
    public void Init(int SkillID, Action<int>? onTap)
    {
        SkillId = SkillID;
        image.Sprite = SpriteManager.GetSkillIconByID(SkillID);
        Text_SkillID.Text = Texts.GetSkillName(SkillID);
        btnSelect.On = onTap != null;
        btnSelect.onClick = () => onTap?.Invoke(SkillId);
    }

    public void RefreshSelect(int selectIndex) => selectImage.Active = selectIndex == SkillId;
}
