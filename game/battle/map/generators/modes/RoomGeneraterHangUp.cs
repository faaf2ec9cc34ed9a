namespace Kilnheart;

/// <summary>The idle battle: the chapter's own room, whose waves repeat without end.</summary>
public sealed class RoomGeneraterHangUp : RoomGenerateChallenge103
{
    const int MiddleSize = 2;

    protected override float RestSeconds => .5f;

    static int Chapter =>
        HangUpManager.Instance is { clickHangUpChallenge: true } idle
            ? idle.hangUpChallengeChapter
            : BattleModuleData.Level_CurrentStage;

    /// <summary>Chapters beyond the list take its last map.</summary>
    protected override string OnGetTmxID(int roomid) =>
        Run.mModeData.GetTmxIds(roomid, 0) is { Length: > 0 } maps ? maps[Math.Clamp(Chapter, 1, maps.Length) - 1] : "";

    protected override string GetMapPath(int resourcesid) => MapPath($"{Chapter:D2}01", MiddleSize);
}
