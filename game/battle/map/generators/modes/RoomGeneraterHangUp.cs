namespace Kilnheart;

/// <summary>The idle battle: the room of the highest open chapter, whose waves repeat without end.</summary>
public sealed class RoomGeneraterHangUp : RoomGenerateChallenge103
{
    const int MiddleSize = 2;

    protected override float RestSeconds => .5f;

    static int Chapter =>
        HangUpManager.Instance is { clickHangUpChallenge: true } idle
            ? idle.hangUpChallengeChapter
            : LocalSave.Instance.ChapterReached;

    /// <summary>Chapters beyond the list take its last map.</summary>
    protected override string OnGetTmxID(int roomid)
    {
        string[] maps = Run.mModeData.GetTmxIds(roomid, 0);
        string map = maps.Length > 0 ? maps[Math.Clamp(Chapter, 1, maps.Length) - 1] : "";
        Debugger.Log($"当前章节{Chapter}_roomTmxs长度{maps.Length}地图配置文件名={map}");
        return map;
    }

    protected override string GetMapPath(int resourcesid) => MapPath($"{Chapter:D2}01", MiddleSize);
}
