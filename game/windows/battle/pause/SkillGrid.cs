using Engine.Assets;

namespace Kilnheart;

/// <summary>Beside a grid: fills it with the hero's skills, which pop in one after the other.</summary>
public sealed class SkillGrid : Component
{
    const float SecondsBetweenIcons = .1f;
    const float PopSeconds = .2f;

    /// <summary>Stands in for a hero without skills.</summary>
    public Node Empty = null!;

    readonly List<PauseUISkillIconCtrl> icons = [];

    /// <param name="onTap">Told the skill that was tapped. Without it the icons take no taps.</param>
    public void Show(Action<int>? onTap = null)
    {
        List<int> skills = [.. GameLogic.Self?.GetSkillList().Where(HasIcon) ?? []];
        Empty.Active = skills.Count == 0;
        while (icons.Count < skills.Count)
            icons.Add(Template.Make("UIPanel/PauseUI/SkillLearnOne", Node)!.Get<PauseUISkillIconCtrl>()!);
        Tweens.Kill(this);
        var reveal = Tweens.Sequence(this).Unscaled();
        foreach (var (index, icon) in icons.Index())
        {
            icon.Node.Active = index < skills.Count;
            if (!icon.Node.Active)
                continue;
            icon.Init(skills[index], onTap);
            icon.Node.LocalScale = Vector3.Zero;
            reveal.At(index * SecondsBetweenIcons, icon.Node.ScaleTo(1, PopSeconds).Ease(Ease.BackOut));
        }
    }

    /// <summary>Marks the icon of a skill; 0 marks none.</summary>
    public void Select(int skill)
    {
        foreach (var icon in icons)
            icon.RefreshSelect(skill);
    }

    static bool HasIcon(int skill)
    {
        if (LocalModelManager.Instance.Skill_skill.GetBeanById(skill) is { SkillIcon: not 0 })
            return true;
        SdkManager.Bugly_Report(
            nameof(PauseUICtrl),
            Utils.FormatString("Player Skill Have a error SkillID:::{0}", skill)
        );
        return false;
    }
}
