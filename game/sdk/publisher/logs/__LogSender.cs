/*
 * Builds records of three types, each opened with InitLog, filled, and sent with SendLog under the
 * same constant. SendStartGameLog and SendGameOverLog both end in SendPlayLog and differ in the
 * result code they pass. Play and spending records read a level from VyrSDK.mInf and are skipped
 * without notice while it is null; page records don't need it.
 */
namespace Kilnheart;

/// <summary>Sends records of runs, of spending and of page views.</summary>
public sealed partial class __LogSender
{
    const int PlayRecord = 1;
    const int ConsumeRecord = 2;
    const int PageRecord = 8;

    /// <summary>
    /// Started lies apart from Lost and Won, so the start and the end of a run can share one record
    /// type and still be told apart.
    /// </summary>
    const int Started = -100;
    const int Lost = 0;
    const int Won = 1;

    const int Bought = 1;
    const int Upgraded = 4;

    const int Page = 1;
    const int PopUp = 2;

    /// <summary>
    /// Asked for anew at each use, so nothing is cached here if VyrControl returns another log
    /// later.
    /// </summary>
    static ILog Record => VyrControl.getLogImpl();

    public void Init() => Record.Init();

    /// <summary>
    /// A run that has just begun has no results: revives, distance and score go out as -1, time and
    /// coins as 0.
    /// </summary>
    public void SendStartGameLog() =>
        SendPlayLog(Started, revieveCount: -1, distance: -1, score: -1, gameTimeSeconds: 0, coinCollection: 0);

    public void SendGameOverLog(
        bool isWin,
        int revieveCount,
        float distance,
        float score,
        int gameTimeSeconds,
        int coinCollection
    ) => SendPlayLog(isWin ? Won : Lost, revieveCount, distance, score, gameTimeSeconds, coinCollection);

    public void SendPlayLog(
        int code,
        int revieveCount,
        float distance,
        float score,
        int gameTimeSeconds,
        int coinCollection
    )
    {
        if (VyrSDK.mInf is not { } game)
            return;
        InitLog(PlayRecord);
        // The casts cut toward zero, so a score of 99.9 is sent as 99, and the -1 of a starting
        // run stays -1.
        SetDeathScore((int)score);
        SetDeathDistance((int)distance);
        SetDeathRoadName(game.GetGameLevel(isMax: false));
        SetDeathRevieveCount(revieveCount);
        SetDeathCoinCollection(coinCollection);
        SetDeathGameTime(gameTimeSeconds);
        SetDeathResult(code);
        SendLog(PlayRecord);
    }

    public void SendConsumeLog(bool isBuyItem, int costCount, int coinOrDiamondId, int itemIdFor, int consumePath)
    {
        if (VyrSDK.mInf is not { } game)
            return;
        InitLog(ConsumeRecord);
        // Item 25 gives 1_25 when bought and 4_25 when upgraded.
        SetConsumeHeroId($"{(isBuyItem ? Bought : Upgraded)}_{itemIdFor}");
        SetConsumeCardNum(coinOrDiamondId);
        SetConsumeItemId(itemIdFor);
        SetConsumeDiamondNum(costCount);
        SetConsumePath(consumePath);
        SetConsumeMaxLevel(game.GetGameLevel(isMax: true));
        SendLog(ConsumeRecord);
    }

    public void SendPageLog(bool isPage, string from, string to, string mark)
    {
        InitLog(PageRecord);
        SetPageType(isPage ? Page : PopUp);
        SetPageFrom(from);
        SetPageTo(to);
        SetPageRemark(mark);
        SendLog(PageRecord);
    }

    /// <summary>The form for a record as one text, which no platform takes.</summary>
    public void SendPageLog(int logType, string data, string callback) { }
}
