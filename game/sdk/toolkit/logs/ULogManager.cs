/*
 * Forwards logs to VyrSDK and USDKUtils.ULogSender, and keeps the switches that say which kinds
 * are wanted. Initialize hands ReadFlags to UVelmorn.initLogFlag as the callback for the answer;
 * until a valid one is read, IsLogOn is false for every kind. The sending methods do not consult
 * the switches, so that is up to their callers. The start and game-over logs are dropped, not
 * stored, without internet.
 */
namespace Kilnheart;

/// <summary>
/// The numbers are positions in the publisher's answer, so renumbering a kind would make it read
/// another's switch.
/// </summary>
public enum ULogType
{
    Death = 1,
    Consume = 2,
    Product = 5,
    Temporary = 6,
    Click = 7,
    PageJump = 8,
    PageShow = 10,
}

/// <summary>Passes logs of play and pages on to the publisher.</summary>
public sealed class ULogManager
{
    /// <summary>1 for each kind that is wanted, by its number less one.</summary>
    int[] flags = [];

    public void Initialize() => UVelmorn.initLogFlag(ReadFlags);

    /// <summary>
    /// Consume is 2 and reads flags[1]. A kind beyond the end of the array reads 0 and is off: with
    /// flags [1, 0], Death is on, while Consume and Click are off.
    /// </summary>
    public bool IsLogOn(ULogType type) => flags.ElementAtOrDefault((int)type - 1) == 1;

    public void SendStartGameLog()
    {
        if (UVelmorn.IsHaveInternet)
            VyrSDK.SendStartGameLog();
    }

    public void SendGameOverLog(
        bool isWin,
        int revieveCount,
        float distance,
        float score,
        int gameTimeSeconds,
        int coinCollection
    )
    {
        if (UVelmorn.IsHaveInternet)
            VyrSDK.SendGameOverLog(isWin, revieveCount, distance, score, gameTimeSeconds, coinCollection);
    }

    /// <summary>
    /// Unlike the start and game-over logs, this is passed on without asking for internet.
    /// </summary>
    public void SendPageLog(bool isPage, string from, string to, string mark)
    {
        Log.Note($"发送界面跳转日志 ： {isPage}__{from}__{to}__{mark}");
        VyrSDK.SendPageLog(isPage, from, to, mark);
    }

    public void send307ConsumeLog(
        UPayReason costType,
        int costForItem,
        int costCount,
        int costItemId,
        int countAfterCost,
        int levelAfterCost,
        int pageId
    ) =>
        USDKUtils.ULogSender.send307ConsumeLog(
            costType,
            costForItem,
            costCount,
            costItemId,
            countAfterCost,
            levelAfterCost,
            pageId
        );

    // The publisher takes none of these.

    public void send307ProductLog(int type, string items, string param1, string param2) { }

    public void send307PlayLog() { }

    public void InitLog() { }

    public void SendLog(ULogType type, string text) { }

    public void OnSendLogResult(string result) { }

    public void CallMethod(string method, params object[] arguments) { }

    void ReadFlags(string answer)
    {
        var reply = JsonExtension.ParseObject(answer);
        // Any other answer leaves the earlier switches as they were. An entry that gives no number
        // becomes 0 instead of being left out, so that those after it keep their positions.
        if (reply.optInt("status") == 1 && reply.optArray("data") is { } switches)
            flags = [.. switches.Select(flag => JsonExtension.ToInt(flag.AsText()) ?? 0)];
    }
}
