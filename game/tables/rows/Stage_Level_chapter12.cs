namespace TableTool;

[Table(nameof(RoomID))]
public sealed partial class Stage_Level_chapter12 : ChapterLayer;
