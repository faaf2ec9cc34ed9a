using Engine.Interface;

namespace Kilnheart;

/// <summary>The sign of the hero's super skill. It fills up while the skill recharges, and hops when it is ready.</summary>
public sealed class BattleSuperSkillCtrl : Component
{
    const float HopScale = 1.3f;
    const float HopSeconds = .12f;
    const float OpacityOverBar = .25f;
    const float FadeSeconds = .2f;

    /// <summary>Half of what the sign and its key take up together with the hero's health bar.</summary>
    static readonly Vector2 reach = new(120, 64);

    public Image Image_Waiting = null!;
    public Image Image_Ready = null!;

    /// <summary>Names the key that fires it, while it is ready.</summary>
    public Node Key = null!;

    SuperSkillBase? shown;
    Group look = null!;

    protected override void Created() => look = Get<Group>()!;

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
        float step = Clock.UnscaledDelta / FadeSeconds;
        look.Opacity = Math.Clamp(look.Opacity + (CoversHealth() ? -step : step), OpacityOverBar, 1);
    }

    /// <summary>In the upper corner of a room the hero walks beneath it, and his health has to be read.</summary>
    bool CoversHealth()
    {
        if (GameLogic.Self?.m_HPSlider is not { } bar || !bar.Exists())
            return false;
        var gap = Vector2.Abs((Key.Position - bar.Node.Position).AsVector2());
        return gap.X < reach.X && gap.Y < reach.Y;
    }

    void Show(SuperSkillBase skill)
    {
        shown = skill;
        Image_Ready.Sprite = SpriteManager.GetSuperIcon(skill.SkillID);
        Image_Waiting.Sprite = Image_Ready.Sprite;
    }
}
