using System.Text.RegularExpressions;
using Engine.Assets;

namespace Workshop;

/// <summary>Colons, percentages and levels that the game's code writes by itself, in one way for all languages.</summary>
public sealed partial class CodeFigures : Check
{
    public override IEnumerable<string> Troubles() =>
        from found in InCode(Written())
        select new Flaw(
            found.File,
            found.Line,
            $"Each language writes {found.Match.Value} in its own way: call SayValue, SayLevel or Digits.Percent."
        ).Message;

    [GeneratedRegex("""\{Say\("[^"]+"\)\} ?:|\}%"|"L[vV][.:]""")]
    private static partial Regex Written();
}
