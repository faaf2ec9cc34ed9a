namespace Kilnheart;

/// <summary>The icons of the skills that a chapter adds.</summary>
public sealed class UnlockStageSkillCtrl : Component
{
    const float SecondsApart = .05f;

    public Node child = null!;

    /// <summary>Appends their appearing to the sequence.</summary>
    public void Init(Tween seq, List<int> skills)
    {
        var icons = child.Fill<UnlockStageSkillOneCtrl>("UIPanel/MainUI/NewSkill", skills.Count);
        foreach (var (icon, skill) in icons.Zip(skills))
        {
            icon.Init(skill);
            seq.Call(icon.Appear).Wait(SecondsApart);
        }
    }
}
