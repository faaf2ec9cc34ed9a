using System.Text.RegularExpressions;
using Engine.Assets;
using TableTool;

namespace Workshop;

/// <summary>Texts that the game's code asks for by name, and nobody has written.</summary>
public sealed partial class CodeTexts : Check
{
    public override IEnumerable<string> Troubles()
    {
        var texts = LocalModelManager.Instance.Language_lauguage.GetBeanDic();
        foreach (var (file, line, asked) in InCode(Asked()))
        foreach (var id in asked.Groups.Values.Skip(1).Where(group => group.Success))
            if (!texts.ContainsKey(id.Value))
                yield return new Flaw(
                    file,
                    line,
                    $"There is no text \"{id.Value}\"; write it in content/texts."
                ).Message;
    }

    // What is put together from parts is not seen here.
    [GeneratedRegex(
        """\b(?:GetLanguageByTID|Say|SayValue|Caption|Rate|Tally)\(\s*(?:[^()";]*\?\s*)?"([^"]+)"\s*(?:[),]|:\s*"([^"]+)"\s*[),])"""
    )]
    private static partial Regex Asked();
}
