/*
 * Parses the typed text as a skill id for GameLogic.Self; text that is no integer, or a null Self,
 * changes nothing.
 */
namespace Kilnheart;

/// <summary>Gives the hero any skill.</summary>
public sealed class SkillPage : ToolPage
{
    public override string Name => "Skill";
    public override int Order => 5;

    public override void Open(PeltoToolView view) => view.AddField("Skill_skill");

    public override void Entered(string text)
    {
        if (int.TryParse(text, out int id))
            GameLogic.Self?.AddSkillTest(id);
    }
}
