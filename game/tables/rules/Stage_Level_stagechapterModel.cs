using Engine.Drawing;
using Kilnheart;

namespace TableTool;

/// <summary>
/// What there is to know of chapters. Where no chapter is named, the one that the player has chosen is meant.
/// </summary>
public sealed partial class Stage_Level_stagechapterModel
{
    const int Most = 7,
        MostBeforeHeroMode = 4,
        HeroModeFrom = 11;

    // A missing chapter has nothing, and lacks nothing.
    static readonly Stage_Level_stagechapter nothing = new();
    readonly Dictionary<int, int> mMaxLayers = [];

    static Stage_Level_chapter1Model Rooms => LocalModelManager.Instance.Stage_Level_chapter1;
    static int Current => BattleModuleData.Level_CurrentStage;

    public Stage_Level_stagechapter? GetBeanByChapter(int chapter) => GetBeanById(chapter + 100);

    public Stage_Level_stagechapter GetCurrentStageLevel() => Row(Current);

    Stage_Level_stagechapter Row(int chapter) => GetBeanByChapter(chapter) ?? nothing;

    /// <summary>Chapters that can be played: those without a gap before them, seven at most.</summary>
    public int GetMaxChapter()
    {
        int chapters = 0;
        while (chapters < Most && GetBeanByChapter(chapters + 1) != null)
            chapters++;
        return Math.Max(1, chapters);
    }

    public int GetMaxChapter_Hero() =>
        LocalSave.Instance.ChapterReached < HeroModeFrom ? MostBeforeHeroMode : GetMaxChapter();

    // ---- rooms

    public int GetCurrentMaxLevel(int chapter) => Rooms.GetStageLevel_MaxLevel(chapter);

    /// <summary>The rooms of all chapters up to this one.</summary>
    public int GetAllMaxLevel(int chapterId)
    {
        if (mMaxLayers.TryGetValue(chapterId, out int all))
            return all;
        for (int chapter = 1; chapter <= chapterId; chapter++)
            all += GetCurrentMaxLevel(chapter);
        return mMaxLayers[chapterId] = all;
    }

    public int GetAllMaxLevel() => GetAllMaxLevel(Current);

    /// <summary>The first room of the chapter, counted over all chapters.</summary>
    public int GetStartLevel() => GetAllMaxLevel() + 1;

    /// <summary>The boss's room, or beyond it.</summary>
    public bool IsMaxLevel(int chapterId, int roomid) => roomid >= GetCurrentMaxLevel(chapterId);

    public bool IsMaxLevel(int roomid) => IsMaxLevel(Current, roomid);

    public string[] GetStageLevelAttributes(int stage, int layer) => Rooms.GetStageLevel_Attributes(stage, layer);

    public string[] GetStageLevelAttributes(int layer) => GetStageLevelAttributes(Current, layer);

    public string[] GetStageLevelMapAttributes(int stage, int layer) => Rooms.GetStageLevel_MapAttributes(stage, layer);

    public long GetStageLevelStandardDefence(int stage, int layer) => Rooms.GetStageLevel_Defence(stage, layer);

    // ---- what a run earns

    /// <summary>The factor on the gold of a room: its attribute is a fraction here.</summary>
    public float GetGoldDropPercent(int layer)
    {
        foreach (var text in GetStageLevelAttributes(layer))
            if (Goods_goods.GetGoodData(text) is { goodType: ConstString.GoodsType.Monster_GoldDrop } gold)
                return gold.value / 100f + 1;
        return 1;
    }

    public int GetEquipDropID(int chapterid) => Row(chapterid).EquipDropID;

    public int GetEquipDropRate(int chapterid) => Row(chapterid).EquipProb;

    /// <summary>The gold for each spark of experience.</summary>
    public float GetScoreRate() => GetCurrentStageLevel().IntegralRate;

    public float GetGoldRate() => GetCurrentStageLevel().GoldRate;

    /// <summary>The player's experience of the run so far.</summary>
    public int GetExp() =>
        GameLogic.Hold?.BattleData is { } run && run.GetMode() == GameMode.eLevel
            ? GetCurrentStageLevel().ExpBase + run.GetLayer() * GetCurrentStageLevel().ExpAdd
            : 0;

    // ---- waves

    public bool is_wave_room(int chapter) => Row(chapter).GameType == 1;

    public bool is_wave_room() => is_wave_room(Current);

    int Wave(int place) => GetCurrentStageLevel().GameArgs.ElementAtOrDefault(place);

    public int waveroom_get_monsterwave() => Wave(0);

    public int waveroom_get_monsterwave_time() => Wave(1);

    public int waveroom_get_bosswave() => Wave(2);

    public int waveroom_get_bosswave_time() => Wave(3);

    // ---- looks

    public int GetTiledID(int chapter) => Row(chapter).TiledID;

    /// <summary>The style of a room, such as "0101".</summary>
    public string GetStyleString(int roomid) =>
        GetStyleStringInternal(
            GameLogic.Hold?.BattleData is { } run && run.GetMode() != GameMode.eLevel
                ? LocalModelManager.Instance.Stage_Level_activity.GetBeanById(run.ActiveID)?.StyleSequence ?? []
                : GetCurrentStageLevel().StyleSequence,
            roomid
        );

    /// <summary>One for each ten rooms, and again from the first.</summary>
    public static string GetStyleStringInternal(string[] seq, int roomid) =>
        seq.Length == 0 ? "" : seq[Math.Max(roomid - 1, 1) / 10 % seq.Length];

    /// <summary>The first two digits of the present room's style; 1 outside of runs.</summary>
    public int GetStyleID()
    {
        if (GameLogic.Hold?.BattleData.Room is not { } room)
            return 1;
        var style = GetStyleString(room);
        return style.Length < 2 ? 0 : Column.Whole(style[..2]);
    }

    public string GetChapterFullName(int stageid)
    {
        var name = Say($"ChapterName_{stageid}");
        return BattleModuleData.IsHeroMode(stageid)
            ? Utils.FormatString("{0}{1}.{2}", Say("Chapter_HeroMode"), stageid, name)
            : Utils.FormatString("{0}.{1}", stageid, name);
    }

    public Colour GetChapterColor(int stageid) =>
        BattleModuleData.IsHeroMode(stageid) ? new(1, 59 / 255f, 83 / 255f) : new(1, 1, 1);
}
