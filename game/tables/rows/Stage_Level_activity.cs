namespace TableTool;

[Table(nameof(ID))]
public sealed partial class Stage_Level_activity
{
    /// <summary>Key. Below 2000 the activities' page; from 2101 without a gap the challenges.</summary>
    public int ID { get; set; }

    /// <summary>The game mode, which also groups the rows on the activities' page.</summary>
    public int Type { get; set; }

    /// <summary>Its name; the page shows that of the group's lowest id.</summary>
    public string Notes { get; set; } = "";

    /// <summary>From 1; each row of a group has its own. Also the folder of the gold and chest modes' maps.</summary>
    public int Difficult { get; set; }

    /// <summary>Begins the keys of its rooms in Stage_Level_activitylevel: X makes X001, X002 ...</summary>
    public string StageLevel { get; set; } = "";

    /// <summary>How many rooms, when it runs as a challenge within a chapter.</summary>
    public int MaxLayer { get; set; }

    /// <summary>A style for each ten rooms, such as 0101 | 0201.</summary>
    public string[] StyleSequence { get; set; } = [];

    /// <summary>The player's level that opens it.</summary>
    public int LevelCondition { get; set; }
    public int[] TimeCondition { get; set; } = [];

    /// <summary>How often it can be played; that of the group's lowest id counts.</summary>
    public int Number { get; set; }
    public int[] Power { get; set; } = [];
    public int[] Price { get; set; } = [];
    public float GoldRate { get; set; }
    public int EquipDropID { get; set; }

    /// <summary>How readily equipment drops.</summary>
    public int EquipProb { get; set; }
    public float IntegralRate { get; set; }

    /// <summary>Of a challenge: type, id, count. Type 1 currency, 3 equipment, 5 talent card.</summary>
    public int[] Reward { get; set; } = [];

    /// <summary>First the task, number:data, such as 103:120,10; then conditions, such as 206:5.</summary>
    public string[] Args { get; set; } = [];
    public string StandardRoom { get; set; } = "";
    public float Integral_Ratio { get; set; }
    public int ExpBase { get; set; }
    public int ExpAdd { get; set; }
}
