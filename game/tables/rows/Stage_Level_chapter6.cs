namespace TableTool;

[Table(41, nameof(RoomID))]
public sealed partial class Stage_Level_chapter6 : ChapterLayer;
