using Engine.Objects;
using TableTool;

namespace Workshop;

/// <summary>A creature without a script would stand about, and nobody would be told.</summary>
public sealed class CreatureCheck : TableCheck
{
    const int FirstAlly = 1800;

    /// <summary>Statues, and the half walnut that sleeps.</summary>
    public static readonly int[] Scriptless = [3123, 3124, 3125, 3126, 3127, 3131, 5047, 5048];

    /// <summary>Their scripts let them neither move nor shoot.</summary>
    public static readonly int[] Idlers = [3016, 3128, 5011];

    protected override void Look()
    {
        foreach (var row in All<Character_Char>())
            if (row.CharID >= FirstAlly && !Scriptless.Contains(row.CharID))
                Need(
                    row,
                    Names.TypeOf("AI" + row.CharID) != null,
                    row.CharID,
                    $"there is no class AI{row.CharID}, so it would do nothing"
                );
    }
}
