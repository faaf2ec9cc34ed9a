using Engine.Objects;
using TableTool;

namespace Workshop;

/// <summary>A monster without a script would stand about, and nobody would be told.</summary>
public sealed class CreatureCheck : TableCheck
{
    /// <summary>Statues, and the half walnut that sleeps.</summary>
    public static readonly int[] Scriptless = [3123, 3124, 3125, 3126, 3127, 3131];

    /// <summary>Their scripts let them neither move nor shoot.</summary>
    public static readonly int[] Idlers = [3016, 3128];

    protected override void Look()
    {
        foreach (var row in All<Character_Char>())
            if (row.CharID is >= 3000 and < 5000 && !Scriptless.Contains(row.CharID)) // TODO: bosses, pets and traps too
                Need(
                    row,
                    Names.TypeOf("AI" + row.CharID) != null,
                    row.CharID,
                    $"there is no class AI{row.CharID}, so it would do nothing"
                );
    }
}
