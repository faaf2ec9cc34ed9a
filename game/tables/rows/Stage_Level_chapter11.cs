namespace TableTool;

[Table(31, nameof(RoomID))]
public sealed partial class Stage_Level_chapter11 : ChapterLayer;
