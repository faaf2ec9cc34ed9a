namespace TableTool;

[Table(39, nameof(RoomID))]
public sealed partial class Stage_Level_chapter8 : ChapterLayer;
