namespace TableTool;

[Table(49, nameof(ID))]
public sealed partial class Stage_Level_stagechapter
{
    /// Chapter number + 100.
    public int ID { get; set; }
    public string Notes { get; set; } = "";
    /// Number of the tile-map folder of the chapter's rooms.
    public int TiledID { get; set; }
    /// 1: the chapter's rooms are wave rooms.
    public int GameType { get; set; }
    /// Wave-room settings.
    public int[] GameArgs { get; set; } = [];
    /// Room style codes, one for each block of ten rooms, repeating from the start when the list is used up.
    public string[] StyleSequence { get; set; } = [];
    public string StageLevel { get; set; } = "";
    public string OpenCondition { get; set; } = "";
    /// The layer of the previous chapter at which this chapter unlocks.
    public int ArgsOpen { get; set; }
    /// Multiplier of the gold amounts rolled for the chapter's gold drops.
    public float GoldRate { get; set; }
    /// First entry of the chapter's scripted equipment-drop sequence.
    public int EquipDropID { get; set; }
    /// Equipment drop probability handed to the run's drop data in chapter runs.
    public int EquipProb { get; set; }
    /// Score rate: in chapter runs the gold credited when an "Exp" attribute change is applied is multiplied by it.
    public float IntegralRate { get; set; }
    /// Player experience of a chapter run before rooms are counted.
    public int ExpBase { get; set; }
    /// Player experience added per layer reached.
    public int ExpAdd { get; set; }
    /// Up to six slots of the gold wheel event.
    public string[] GoldTurn { get; set; } = [];
    /// Two values: the range from which the battle flow draws the layer that carries the run's bonus reward.
    public int[] DropAddCond { get; set; } = [];
    /// Chance in percent.
    public int DropAddProb { get; set; }
    public int AdProb { get; set; }
    /// Up to six slots of the video-ad wheel event, in the same form as GoldTurn.
    public string[] AdTurn { get; set; } = [];
    /// Equipment-experience drops of ordinary enemies: weighted entries of four integers separated by commas: count, weight, min, max.
    public string[] ScrollRate { get; set; } = [];
    /// The same for bosses.
    public string[] ScrollRateBoss { get; set; } = [];
}

/// One layer of a chapter. Its place in the file counts, not its key.
public abstract class ChapterLayer : LocalBean
{
    /// The row's key.
    public string RoomID { get; set; } = "";
    public string Notes { get; set; } = "";
    /// Attribute changes, each an attribute text, applied to every monster of the layer's rooms when it is created and when its hit points are computed.
    public string[] Attributes { get; set; } = [];
    /// Attribute texts applied to the layer's map objects.
    public string[] MapAttributes { get; set; } = [];
    /// The layer's standard defence value, handed together with MapAttributes to the map-goods data.
    public long StandardDefence { get; set; }
    /// Tile-map ids from which the room generator draws the layer's room.
    public string[] RoomIDs { get; set; } = [];
    /// Tile-map ids used instead of RoomIDs when the player reaches this layer of this chapter for the first time and the list is not empty.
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
