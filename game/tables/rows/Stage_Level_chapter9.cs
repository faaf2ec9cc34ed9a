namespace TableTool;

[Table(36, nameof(RoomID))]
public sealed partial class Stage_Level_chapter9 : ChapterLayer;
