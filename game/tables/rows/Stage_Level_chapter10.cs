namespace TableTool;

[Table(30, nameof(RoomID))]
public sealed partial class Stage_Level_chapter10 : ChapterLayer;
