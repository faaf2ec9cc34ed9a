/*
 * Goes through all templates line by line, takes the ids that follow text= and reports those that
 * are no key of the language table.
 */
using System.Text.RegularExpressions;
using Engine.Assets;
using TableTool;

namespace Workshop;

/// <summary>Texts that panels name by an id such as present_take, and nobody has written.</summary>
public sealed partial class PanelTexts : Check
{
    public override IEnumerable<string> Troubles()
    {
        var texts = LocalModelManager.Instance.Language_lauguage.GetBeanDic();
        foreach (
            var file in Directory
                .EnumerateFiles(Path.Combine(Content.Folder, "templates"), "*.txt", SearchOption.AllDirectories)
                .Order(StringComparer.Ordinal)
        )
        foreach (var (index, line) in File.ReadLines(file).Index())
        foreach (Match match in Named().Matches(line))
            if (!texts.ContainsKey(match.Groups[1].Value))
                yield return new Flaw(
                    file,
                    index + 1,
                    $"There is no text \"{match.Groups[1].Value}\"; write it in content/texts."
                ).Message;
    }

    /// <summary>
    /// Only ids with an underscore are seen: text=present_take is looked up, text=Close is taken
    /// for plain words. The lookahead refuses text=a_b.c as a whole, instead of looking up a_b.
    /// </summary>
    [GeneratedRegex(@"\btext=([A-Za-z]+(?:_[A-Za-z0-9]+)+)(?=\s|$)")]
    private static partial Regex Named();
}
