using Engine.Interface;

namespace Kilnheart;

/// <summary>The sign of the hero's super skill. It fills up while the skill recharges, and hops when it is ready.</summary>
public sealed class BattleSuperSkillCtrl : Component
{
    const float HopScale = 1.3f;
    const float HopSeconds = .12f;

    public Image Image_Waiting = null!;
    public Image Image_Ready = null!;

    /// <summary>Names the key that fires it, while it is ready.</summary>
    public Node Key = null!;

    SuperSkillBase? shown;

    protected override void Frame()
    {
        var skill = GameLogic.Self?.mSuperSkill;
        Image_Waiting.Node.Active = skill != null;
        Image_Ready.Node.Active = skill != null;
        Key.Active = skill is { CanUseSkill: true };
        if (skill == null)
            return;
        if (skill != shown)
            Show(skill);
        if (skill.CanUseSkill && Image_Ready.Amount < 1)
            Node.ScaleTo(HopScale, HopSeconds).ThereAndBack(2);
        Image_Ready.Amount = skill.Charge;
    }

    void Show(SuperSkillBase skill)
    {
        shown = skill;
        Image_Ready.Sprite = SpriteManager.GetSuperIcon(skill.SkillID);
        Image_Waiting.Sprite = Image_Ready.Sprite;
    }
}
