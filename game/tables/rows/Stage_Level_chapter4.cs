namespace TableTool;

[Table(nameof(RoomID), Without = nameof(Notes))]
public sealed partial class Stage_Level_chapter4 : ChapterLayer;
