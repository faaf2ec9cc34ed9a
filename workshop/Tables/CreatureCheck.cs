using Engine.Assets;
using Engine.Objects;
using Kilnheart;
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
                    Names.TypeOf("AI" + row.CharID) != null || CarriesBehaviour(row.CharID),
                    row.CharID,
                    $"there is no class AI{row.CharID} and no actionArry in its template, so it would do nothing"
                );
    }

    static bool CarriesBehaviour(int id)
    {
        string file = Path.Combine(Content.Folder, $"templates/Game/Soldier/SoldierNode{id}.txt");
        return File.Exists(file)
            && Entry
                .Read(file)
                .SelectMany(static node => node.Children)
                .SelectMany(static component => component.Children)
                .Any(static value => value.Name == nameof(EntityCallBase.actionArry));
    }
}
