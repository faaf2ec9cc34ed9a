using System.Text.RegularExpressions;
using Engine.Assets;
using Engine.Interface;

namespace Workshop;

/// <summary>Sprites that the game's code asks for by name, and no atlas has.</summary>
public sealed partial class CodeSprites : Check
{
    static readonly Dictionary<string, string> atlases = new()
    {
        ["GetUICommon"] = "uicommon",
        ["GetMain"] = "mainui",
        ["GetBattle"] = "battleuis",
        ["GetCharUI"] = "charui",
        ["GetCard"] = "cardui",
        ["GetMercenaryIcon"] = "mercenary",
    };

    public override IEnumerable<string> Troubles()
    {
        foreach (var (file, line, asked) in InCode(Asked()))
            if (
                atlases.TryGetValue(asked.Groups[1].Value, out var atlas)
                && Kit.NamesIn(atlas)?.ContainsKey(asked.Groups[2].Value) != true
            )
                yield return new Flaw(
                    file,
                    line,
                    $"There is no sprite \"{asked.Groups[2].Value}\" in content/atlases/{atlas}.txt; draw one."
                ).Message;
    }

    // What is put together from parts is not seen here.
    [GeneratedRegex("""\bSpriteManager\.(Get\w+)\(\s*"([^"{]+)"\s*\)""")]
    private static partial Regex Asked();
}
