/*
 * Turns moments of the game into analytics events and sends them through VyrSDK. Plain and level
 * events go both to the publisher's stream and to the social network; those with a JSON body go to
 * the stream only. The first visit to a screen is guarded by a tag stored through DataHelper, so
 * it is reported once.
 */
using System.Text.Json.Nodes;

namespace Kilnheart;

/// <summary>Events that the publisher knows by name. Their toasts show only in test builds of the library.</summary>
public static class GameEvents
{
    const string TagPrefix = "tag_";

    public static void sendEnterMainPage() => SendOnce("FirstLoginScreen", "进入选人界面日志发送");

    public static void sendEnterLevelPage() => SendOnce("FirstLoginLevel", "进入关卡选择界面日志发送");

    public static void sendEnterRolePage() => SendOnce("FirstLoginRole", "进入选人界面日志发送");

    public static void sendStartTutorial()
    {
        Send("StartTutorial");
        VyrSDK.showTestToast("开始教学日志发送");
    }

    public static void sendEndTutorial()
    {
        Send("EndTutorial");
        VyrSDK.sendCompletedTutorialEvent();
        VyrSDK.showTestToast("教学结束日志发送");
    }

    public static void sendGameStart(int level)
    {
        VyrSDK.showTestToast($"开始关卡({level})日志发送");
        SendForLevel("zLevelStart", level);
    }

    public static void sendGameResult(int level, bool result)
    {
        VyrSDK.showTestToast($"关卡结束({level}, {result})日志发送");
        // Only a win sends the extra completion event; a win and a loss both send a level event,
        // under different names.
        if (result)
            VyrSDK.sendCompleLevelEvent(level);
        SendForLevel(result ? "zLevelSuccess" : "zLevelFail", level);
    }

    public static void sendLevelUp(string character, long level)
    {
        VyrSDK.showTestToast($"升级事件({character}, {level})日志发送");
        // The method's name goes along only for the log line written if the JSON fails.
        SendJson("level_up", new() { ["character"] = character, ["level"] = level }, nameof(sendLevelUp));
    }

    public static void sendSpendVirtualCurrency(string itemName, string virtualCurrencyName, double value)
    {
        VyrSDK.showTestToast($"消耗虚拟货币事件({itemName}, {virtualCurrencyName}, {value})日志发送");
        JsonObject data = new()
        {
            ["item_name"] = itemName,
            ["value"] = value,
            ["virtual_currency_name"] = virtualCurrencyName,
        };
        SendJson("spend_virtual_currency", data, nameof(sendSpendVirtualCurrency));
    }

    public static void sendEarnVirtualCurrency(string virtualCurrencyName, double value)
    {
        JsonObject data = new() { ["value"] = value, ["virtual_currency_name"] = virtualCurrencyName };
        SendJson("earn_virtual_currency", data, nameof(sendEarnVirtualCurrency));
    }

    /// <summary>
    /// A tag that was never stored reads as 0, so its event is still due.
    /// </summary>
    public static bool isTagSend(string tag) => DataHelper.GetInt(TagPrefix + tag, 0) == 1;

    public static void setTagSend(string tag) => DataHelper.SetInt(TagPrefix + tag, 1);

    static void SendOnce(string name, string toast)
    {
        if (isTagSend(name))
            return;
        // Stored before the event is sent, so an exception while sending does not make it go out
        // again on the next visit: at most once, not at least once.
        setTagSend(name);
        Send(name);
        VyrSDK.showTestToast(toast);
    }

    static void Send(string name)
    {
        VyrSDK.SendStreamEvent(name, "", newUserEvent: false);
        VyrSDK.sendFBEvent(name);
    }

    static void SendForLevel(string name, int level)
    {
        // For level 5, zLevelStart goes to the stream under that name with the parameter "lv_5".
        // The social network gets no parameter, so there the level is part of the name:
        // "zLevelStart_5".
        VyrSDK.SendStreamEvent(name, "lv_" + level, newUserEvent: false);
        VyrSDK.sendFBEvent($"{name}_{level}");
    }

    static void SendJson(string name, JsonObject data, string sender)
    {
        try
        {
            // The conversion to text has to stay inside the try, because it is what throws for NaN
            // or infinity. Such an event is logged and dropped, and the game goes on.
            VyrSDK.SendStreamEventJson(name, data.ToJsonString(), newUserEvent: false);
        }
        catch (ArgumentException e) // a number that JSON has no form for
        {
            Log.Note($"{sender}: {e.Message}");
        }
    }
}
