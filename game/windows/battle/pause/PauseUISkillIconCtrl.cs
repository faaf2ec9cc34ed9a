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

    /// <summary>isCanrest: a tap offers the skill to the wishing pool, which listens for the notification.</summary>
    public void Init(int SkillID, bool isCanrest)
    {
        SkillId = SkillID;
        image.Sprite = SpriteManager.GetSkillIconByID(SkillID);
        Text_SkillID.Text = GameLogic.Hold.Language.GetSkillName(SkillID);
        btnSelect.On = isCanrest;
        btnSelect.onClick = () => Facade.Instance.SendNotification(NotifyConst.PUB_UI_UPDATE_CURRENCY, SkillId);
    }

    public void RefreshSelect(int selectIndex) => selectImage.Active = selectIndex == SkillId;
}
