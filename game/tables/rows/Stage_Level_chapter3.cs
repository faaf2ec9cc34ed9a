namespace TableTool;

[Table(42, nameof(RoomID))]
public sealed partial class Stage_Level_chapter3 : ChapterLayer;
