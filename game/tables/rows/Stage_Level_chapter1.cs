namespace TableTool;

[Table(46, nameof(RoomID))]
public sealed partial class Stage_Level_chapter1 : ChapterLayer;
