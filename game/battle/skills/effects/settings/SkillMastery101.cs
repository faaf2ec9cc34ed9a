namespace Kilnheart;

/// <summary>Weapon mastery. It only leaves a note in the log.</summary>
public sealed class SkillMastery101 : SkillMasteryBase
{
    protected override void OnInit() => Debugger.Log("武器精通");
}
