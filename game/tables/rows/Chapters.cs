namespace TableTool;

[Table(49, nameof(ID))]
public sealed partial class Stage_Level_stagechapter
{
    /// Key: 100 + the chapter.
    public int ID { get; set; }
    public string Notes { get; set; } = "";
    /// The folder of its maps, 1 to 12; chapters may share one.
    public int TiledID { get; set; }
    /// 1: monsters come in waves.
    public int GameType { get; set; }
    /// For waves: how many, seconds between, how many with the boss, seconds between.
    public int[] GameArgs { get; set; } = [];
    /// A style for each ten rooms, such as 0101 | 0201, and again from the first.
    public string[] StyleSequence { get; set; } = [];
    public string StageLevel { get; set; } = "";
    public string OpenCondition { get; set; } = "";
    /// The room of the chapter before that opens this one.
    public int ArgsOpen { get; set; }
    /// Factor on gold that drops.
    public float GoldRate { get; set; }
    /// Where its scripted drops begin, a row of Drop_FakeDrop; 0 for none.
    public int EquipDropID { get; set; }
    /// Chance of equipment for each kill: the monster's EquipRate x this / 1000000, piling up.
    public int EquipProb { get; set; }
    /// Factor on the gold that experience pays; 0 is a run without gold.
    public float IntegralRate { get; set; }
    /// The player's experience for a run, whatever its length.
    public int ExpBase { get; set; }
    /// The player's experience for each room on top.
    public int ExpAdd { get; set; }
    /// Six places of the gold wheel, kind,amount: 1 gold, 2 diamonds; 0 is a blank. The commonest first.
    public string[] GoldTurn { get; set; } = [];
    /// Two rooms: between them lies the one with a bonus.
    public int[] DropAddCond { get; set; } = [];
    /// Chance in percent that a run has a bonus.
    public int DropAddProb { get; set; }
    public int AdProb { get; set; }
    /// Six places of the wheel behind a video, as GoldTurn; the kind may also be equip:id.
    public string[] AdTurn { get; set; } = [];
    /// Equipment experience from usual enemies, count,weight,min,max; one is drawn. Min 0 may give nothing.
    public string[] ScrollRate { get; set; } = [];
    /// The same from bosses.
    public string[] ScrollRateBoss { get; set; } = [];
}

/// One layer of a chapter. Its place in the file counts, not its key.
public abstract class ChapterLayer : LocalBean
{
    /// Key. The place in the file, not this, is the room's number.
    public string RoomID { get; set; } = "";
    public string Notes { get; set; } = "";
    /// Attribute texts for every monster in it. "GoldDrop% + 0.5" is half as much gold again.
    public string[] Attributes { get; set; } = [];
    /// Attribute texts for its traps ("TrapHit%"), and "HPAdd%" for healing.
    public string[] MapAttributes { get; set; } = [];
    /// What defence is measured against; 100 is usual.
    public long StandardDefence { get; set; }
    /// Maps to draw from; none comes twice in a run.
    public string[] RoomIDs { get; set; } = [];
    /// The same until the player has been here once; empty for no difference.
    public string[] RoomIDs1 { get; set; } = [];
}

[Table(46, nameof(RoomID))] public sealed partial class Stage_Level_chapter1 : ChapterLayer;
[Table(48, nameof(RoomID))] public sealed partial class Stage_Level_chapter2 : ChapterLayer;
[Table(42, nameof(RoomID))] public sealed partial class Stage_Level_chapter3 : ChapterLayer;
[Table(45, nameof(RoomID), Without = nameof(Notes))] public sealed partial class Stage_Level_chapter4 : ChapterLayer;
[Table(40, nameof(RoomID))] public sealed partial class Stage_Level_chapter5 : ChapterLayer;
[Table(41, nameof(RoomID))] public sealed partial class Stage_Level_chapter6 : ChapterLayer;
[Table(38, nameof(RoomID))] public sealed partial class Stage_Level_chapter7 : ChapterLayer;
[Table(39, nameof(RoomID))] public sealed partial class Stage_Level_chapter8 : ChapterLayer;
[Table(36, nameof(RoomID))] public sealed partial class Stage_Level_chapter9 : ChapterLayer;
[Table(30, nameof(RoomID))] public sealed partial class Stage_Level_chapter10 : ChapterLayer;
[Table(31, nameof(RoomID))] public sealed partial class Stage_Level_chapter11 : ChapterLayer;
[Table(28, nameof(RoomID))] public sealed partial class Stage_Level_chapter12 : ChapterLayer;
[Table(29, nameof(RoomID))] public sealed partial class Stage_Level_chapter13 : ChapterLayer;
