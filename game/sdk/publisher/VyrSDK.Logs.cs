/*
 * Hands play events to three senders: log for the game's own records, analys for category and
 * stream events, and user for the social network's events. The first two live as long as the
 * process, while user is replaced when the game resets. Nothing is queued or checked here;
 * arguments go on unchanged. The stream methods also write a note to the game's log before they
 * send.
 */
namespace Kilnheart;

// Logs and analytics. Without a library nothing leaves the device.
public static partial class VyrSDK
{
    public static void SendStartGameLog() => log.SendStartGameLog();

    public static void SendGameOverLog(
        bool isWin,
        int revieveCount,
        float distance,
        float score,
        int gameTimeSeconds,
        int coinCollection
    ) => log.SendGameOverLog(isWin, revieveCount, distance, score, gameTimeSeconds, coinCollection);

    public static void SendConsumeLog(
        bool isBuyItem,
        int costCount,
        int coinOrDiamondId,
        int itemIdFor,
        int consumePath
    ) => log.SendConsumeLog(isBuyItem, costCount, coinOrDiamondId, itemIdFor, consumePath);

    public static void SendPageLog(bool isPage, string from, string to, string mark) =>
        log.SendPageLog(isPage, from, to, mark);

    public static void SendGPLog(string category, string action, string label) =>
        analys.SendLog(category, action, label);

    public static void SendStreamEvent(string eventName, string param, bool newUserEvent)
    {
        // The note is written whether or not a library is there, so parameters can be followed on
        // a desktop.
        Log.Note($"SendStreamEvent:{eventName}, {param}, {newUserEvent}");
        analys.SendStreamEvent(eventName, param, newUserEvent);
    }

    public static void SendStreamEventJson(string eventName, string json, bool newUserEvent)
    {
        Log.Note($"SendStreamEventJson:{eventName}, {json}, {newUserEvent}");
        analys.SendStreamEventJson(eventName, json, newUserEvent);
    }

    public static void sendFBEvent(string eventName) => user.sendFBEvent(eventName);

    public static void sendFBEvent(string eventName, Dictionary<string, string> data) =>
        user.sendFBEvent(eventName, data);

    public static void sendFBEvent(string eventName, double value) => user.sendFBEvent(eventName, value);

    /// <summary>
    /// The level travels as text under "fb_level", so level 12 is sent as "12".
    /// </summary>
    public static void sendCompleLevelEvent(int level) =>
        sendFBEvent("fb_mobile_level_achieved", new Dictionary<string, string> { ["fb_level"] = level.ToString() });

    /// <summary>
    /// Uses the overload without data, since the name alone tells the event.
    /// </summary>
    public static void sendCompletedTutorialEvent() => sendFBEvent("fb_mobile_tutorial_completion");
}
