/*
 * Finds each WindowID named in the code and reports those that windowClass has no entry for, at
 * the place where they are named.
 */
using System.Text.RegularExpressions;
using Engine.Assets;
using Kilnheart;

namespace Workshop;

/// <summary>Every window that the code names has its row.</summary>
public sealed partial class WindowCheck : Check
{
    public override IEnumerable<string> Troubles() =>
        from found in InCode(Named())
        let id = Enum.Parse<WindowID>(found.Match.Groups[1].Value)
        where id != WindowID.WindowID_Invaild && !UIResourceDefine.windowClass.ContainsKey(id)
        select new Flaw(found.File, found.Line, $"{id} has no row in WindowTable; add it.").Message;

    /// <summary>
    /// Group 1 is the bare member name that Enum.Parse needs; it throws on a name that the enum
    /// lacks.
    /// </summary>
    [GeneratedRegex(@"\bWindowID\.(WindowI[dD]_\w+)")]
    private static partial Regex Named();
}
