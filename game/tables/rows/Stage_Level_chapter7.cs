namespace TableTool;

[Table(38, nameof(RoomID))]
public sealed partial class Stage_Level_chapter7 : ChapterLayer;
