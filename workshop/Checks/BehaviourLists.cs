/*
 * Reads the soldier templates line by line, picks out the steps that name something by id or by
 * word, and reports those for which the game has no entry.
 */
using System.Text.RegularExpressions;
using Engine.Assets;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>Weapons, creatures and moves that the behaviour in a template names must be there.</summary>
public sealed partial class BehaviourLists : Check
{
    public override IEnumerable<string> Troubles() =>
        from file in Directory.EnumerateFiles(
            Path.Combine(Content.Folder, "templates", "Game", "Soldier"),
            "*.txt",
            SearchOption.AllDirectories
        )
        from line in File.ReadLines(file).Index()
        let step = Step().Match(line.Item)
        where step.Success && !IsThere(step.Groups["word"].Value, step.Groups["id"].Value)
        select new Flaw(
            file,
            line.Index + 1,
            $"There is no \"{step.Value.Trim()}\"; name a weapon, a creature or a move that exists."
        ).Message;

    /// <summary>
    /// A number behind "attack" is looked up among the weapons, one behind "call" among the
    /// creatures. Any other word is the name of a move, since the pattern lets only AI words
    /// through besides these two.
    /// </summary>
    static bool IsThere(string word, string id) =>
        word switch
        {
            "attack" => LocalModelManager.Instance.Weapon_weapon.GetBeanById(int.Parse(id)) != null,
            "call" => LocalModelManager.Instance.Character_Char.GetBeanById(int.Parse(id)) != null,
            _ => AIDigitial.FindMove(word) != null,
        };

    /// <summary>
    /// Only indented lines match, and "attack" or "call" only with a number behind it; what doesn't
    /// match is passed over without a complaint.
    /// </summary>
    [GeneratedRegex(@"^\s+(?:(?<word>attack|call) (?<id>\d+)|(?<word>AI\w+))")]
    private static partial Regex Step();
}
