namespace TableTool;

[Table(48, nameof(RoomID))]
public sealed partial class Stage_Level_chapter2 : ChapterLayer;
