namespace TableTool;

[Table(nameof(ID))]
public sealed partial class Achieve_Achieve
{
    /// <summary>Key.</summary>
    public int ID { get; set; }

    /// <summary>Its number within the chapter; shown as "成就{0}" and "完成挑战{0}".</summary>
    public int Index { get; set; }

    /// <summary>The chapter.</summary>
    public int Stage { get; set; }

    /// <summary>1 stands on the achievements' page; anything else is a challenge of a chapter's run.</summary>
    public int GlobalType { get; set; }
    public int UnlockType { get; set; }
    public int ShowTypeArgs { get; set; }

    /// <summary>
    /// What must be done, 1001 to 1006: the class AchieveCondition + number, and the text "成就_条件" + number.
    /// </summary>
    public int CondType { get; set; }

    /// <summary>
    /// By CondType: 1001 count, room, hits; 1002 count, seconds; 1003 and 1004 count; 1005 count, boss; 1006 count,
    /// monster.
    /// </summary>
    public string[] CondTypeArgs { get; set; } = [];

    /// <summary>Currencies, each id:count, such as 2:50.</summary>
    public string[] Rewards { get; set; } = [];
}
