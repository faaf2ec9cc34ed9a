namespace TableTool;

/// <summary>
/// The rooms of the chapters 1 to 12, each in a table of its own. A room's number is its place there, from 1.
/// </summary>
public sealed partial class Stage_Level_chapter1Model
{
    const int UsualDefence = 100;

    ChapterLayer[][]? list;

    ChapterLayer[] Layers(int stage)
    {
        if (list == null)
            Init();
        return stage >= 1 && stage <= list!.Length ? list[stage - 1] : [];
    }

    ChapterLayer? Layer(int stage, int level) =>
        level >= 1 && level <= Layers(stage).Length ? Layers(stage)[level - 1] : null;

    public override void Init()
    {
        var all = LocalModelManager.Instance;
        TableModel[] chapters =
        [
            this,
            all.Stage_Level_chapter2,
            all.Stage_Level_chapter3,
            all.Stage_Level_chapter4,
            all.Stage_Level_chapter5,
            all.Stage_Level_chapter6,
            all.Stage_Level_chapter7,
            all.Stage_Level_chapter8,
            all.Stage_Level_chapter9,
            all.Stage_Level_chapter10,
            all.Stage_Level_chapter11,
            all.Stage_Level_chapter12,
        ];
        list = [.. chapters.Select(chapter => chapter.Rows.Cast<ChapterLayer>().ToArray())];
        // Long lists are easier to write with blanks and line breaks in them.
        foreach (var layer in list.SelectMany(layers => layers))
            for (int i = 0; i < layer.RoomIDs.Length; i++)
                layer.RoomIDs[i] = layer.RoomIDs[i].Replace("\n", "").Replace(" ", "");
    }

    public int GetMaxStage() => 12;

    public int GetStageLevel_MaxLevel(int stage) => Layers(stage).Length;

    public bool IsMaxLevel(int stage, int level) => level >= GetStageLevel_MaxLevel(stage);

    public string[] GetStageLevel_Attributes(int stage, int level) => Layer(stage, level)?.Attributes ?? [];

    public string[] GetStageLevel_MapAttributes(int stage, int level) => Layer(stage, level)?.MapAttributes ?? [];

    public long GetStageLevel_Defence(int stage, int level) => Layer(stage, level)?.StandardDefence ?? UsualDefence;

    /// <summary>count: 0 for a player who has never been here.</summary>
    public string[] GetStageLevel_RoomIds(int stage, int level, int count) =>
        Layer(stage, level) is not { } layer ? []
        : count == 0 && layer.RoomIDs1.Length > 0 ? layer.RoomIDs1
        : layer.RoomIDs;
}
