namespace Kilnheart;

/// <summary>Sends records of runs, of spending and of page views.</summary>
public sealed class __LogSender
{
    const int PlayRecord = 1;
    const int ConsumeRecord = 2;
    const int PageRecord = 8;

    const int Started = -100;
    const int Lost = 0;
    const int Won = 1;

    const int Bought = 1;
    const int Upgraded = 4;

    const int Page = 1;
    const int PopUp = 2;

    static ILog Record => VyrControl.getLogImpl();

    public void Init() => Record.Init();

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
        Record.InitLog(PlayRecord);
        Record.SetDeathScore((int)score);
        Record.SetDeathDistance((int)distance);
        Record.SetDeathRoadName(game.GetGameLevel(isMax: false));
        Record.SetDeathRevieveCount(revieveCount);
        Record.SetDeathCoinCollection(coinCollection);
        Record.SetDeathGameTime(gameTimeSeconds);
        Record.SetDeathResult(code);
        Record.SendLog(PlayRecord);
    }

    public void SendConsumeLog(bool isBuyItem, int costCount, int coinOrDiamondId, int itemIdFor, int consumePath)
    {
        if (VyrSDK.mInf is not { } game)
            return;
        Record.InitLog(ConsumeRecord);
        Record.SetConsumeHeroId($"{(isBuyItem ? Bought : Upgraded)}_{itemIdFor}");
        Record.SetConsumeCardNum(coinOrDiamondId);
        Record.SetConsumeItemId(itemIdFor);
        Record.SetConsumeDiamondNum(costCount);
        Record.SetConsumePath(consumePath);
        Record.SetConsumeMaxLevel(game.GetGameLevel(isMax: true));
        Record.SendLog(ConsumeRecord);
    }

    public void SendPageLog(bool isPage, string from, string to, string mark)
    {
        Record.InitLog(PageRecord);
        Record.SetPageType(isPage ? Page : PopUp);
        Record.SetPageFrom(from);
        Record.SetPageTo(to);
        Record.SetPageRemark(mark);
        Record.SendLog(PageRecord);
    }
}
