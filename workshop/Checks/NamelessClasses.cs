using System.Text.RegularExpressions;
using Engine.Assets;

namespace Workshop;

/// <summary>Classes with a number for a name, such as AI3001, that don't say who they are.</summary>
public sealed partial class NamelessClasses : Check
{
    public override IEnumerable<string> Troubles() =>
        from found in InCode(Undescribed())
        select new Flaw(
            found.File,
            found.Line,
            $"{found.Match.Groups[1].Value} doesn't say who it is. Write one line above it: /// <summary>The young boar charges.</summary>"
        ).Message;

    [GeneratedRegex("""(?<!///[^\n]*\n)^public (?:\w+ )*class ([A-Z]\w*\d{4,})\b""", RegexOptions.Multiline)]
    private static partial Regex Undescribed();
}
