/*
 * Forwards account, social, dialog and notification requests to the current user object. That
 * object is replaced when the game resets, so the property is read at each call and should not be
 * cached by callers. Delayed notifications are turned into a point in time first, and single
 * deletions into a list, so each kind has one path to the user object.
 */
namespace Kilnheart;

// The player's account, the social network, and what the phone shows by itself.
public static partial class VyrSDK
{
    public static void showComplaintDialog() => user.showActivityDialog();

    /// <summary>Opens the game's page in the store.</summary>
    public static void jumpToGP() => user.jumpToGP();

    public static void ExitGame() => user.exitGame();

    public static void uploadRankScore(int score, Action<string>? callback) => user.uploadRankScore(score, callback);

    public static void getRankData(Action<string>? callback) => user.getRankData(callback);

    public static string getCountryCode() => user.getCountryCode();

    public static void requestPermission(string name) => user.requestPermission(name);

    public static void showTestToast(string message) => user.showTestToast(message);

    public static void showToast(string message)
    {
        Log.Note("ShowToast: " + message);
        user.showToast(message);
    }

    // ---- the social network

    public static void ShareFacebook(Action<bool>? result, string imagePath) => user.shareFackbook(result, imagePath);

    /// <summary>
    /// Uses the same call as ShareFacebook, with the word "dynmic" in place of an image path.
    /// </summary>
    public static void ShareFacebookDynmic(Action<bool>? result) => user.shareFackbook(result, "dynmic");

    public static void jumpToFBPage(string url) => user.jumpToFBPage(url);

    public static void sendGameRequest(string message, Action<int>? callback) =>
        user.sendGameRequest(message, callback);

    public static void sendJoinGroupPageShowLog() => user.sendJoinGroupPageShow();

    public static bool isInstallFB() => user.isInstallFB();

    // ---- local notifications

    public static void sendPushDelay(string title, string message, long delayInSeconds, Action<int>? callback) =>
        sendPushAtTime(title, message, Clock.Now.AddSeconds(delayInSeconds), callback);

    /// <summary>
    /// sendPushDelay ends here too, with the delay added to Clock.Now: 90 seconds at 12:00:00 gives
    /// 12:01:30.
    /// </summary>
    public static void sendPushAtTime(string title, string message, DateTime time, Action<int>? callback) =>
        user.sendPushAtTime(title, message, time, callback);

    public static void delPush(int id, Action<int>? callback) => delPush([id], callback);

    /// <summary>
    /// The ids travel as one text, so 3 and 5 become "3,5". An empty list makes no call, and the
    /// callback is then not invoked.
    /// </summary>
    public static void delPush(List<int> ids, Action<int>? callback)
    {
        if (ids.Count > 0)
            user.delPush(string.Join(',', ids), callback);
    }
}
