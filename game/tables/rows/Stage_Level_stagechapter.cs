namespace TableTool;

[Table(nameof(ID))]
public sealed partial class Stage_Level_stagechapter
{
    /// <summary>Key: 100 + the chapter.</summary>
    public int ID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>The folder of its maps, 1 to 12; chapters may share one.</summary>
    public int TiledID { get; set; }

    /// <summary>1: monsters come in waves.</summary>
    public int GameType { get; set; }

    /// <summary>For waves: how many, seconds between, how many with the boss, seconds between.</summary>
    public int[] GameArgs { get; set; } = [];

    /// <summary>A style for each ten rooms, such as 0101 | 0201, and again from the first.</summary>
    public string[] StyleSequence { get; set; } = [];
    public string StageLevel { get; set; } = "";
    public string OpenCondition { get; set; } = "";

    /// <summary>The room of the chapter before that opens this one.</summary>
    public int ArgsOpen { get; set; }

    /// <summary>Factor on gold that falls from monsters; none does in chapters, where IntegralRate counts.</summary>
    public float GoldRate { get; set; }

    /// <summary>Where its scripted drops begin, a row of Drop_FakeDrop; 0 for none.</summary>
    public int EquipDropID { get; set; }

    /// <summary>Chance of equipment for each kill: the monster's EquipRate x this / 1000000, piling up.</summary>
    public int EquipProb { get; set; }

    /// <summary>Factor on the gold that experience pays; 0 is a run without gold.</summary>
    public float IntegralRate { get; set; }

    /// <summary>The player's experience for a run, whatever its length.</summary>
    public int ExpBase { get; set; }

    /// <summary>The player's experience for each room on top.</summary>
    public int ExpAdd { get; set; }

    /// <summary>
    /// Six places of the gold wheel, kind,amount: 1 gold, 2 diamonds; 0 is a blank. The commonest first.
    /// </summary>
    public string[] GoldTurn { get; set; } = [];

    /// <summary>Two rooms: between them lies the one with a bonus.</summary>
    public int[] DropAddCond { get; set; } = [];

    /// <summary>Chance in percent that a run has a bonus.</summary>
    public int DropAddProb { get; set; }
    public int AdProb { get; set; }

    /// <summary>Six places of the wheel behind a video, as GoldTurn; the kind may also be equip:id.</summary>
    public string[] AdTurn { get; set; } = [];

    /// <summary>
    /// Equipment experience from usual enemies, count,weight,min,max; one is drawn. Min 0 may give nothing.
    /// </summary>
    public string[] ScrollRate { get; set; } = [];

    /// <summary>The same from bosses.</summary>
    public string[] ScrollRateBoss { get; set; } = [];
}
