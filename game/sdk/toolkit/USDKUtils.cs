namespace Kilnheart;

/// <summary>Services of the publisher's toolkit.</summary>
public static partial class USDKUtils
{
    public static partial class UUser
    {
        public static string UID => "";
    }

    public static partial class UCommon
    {
        /// <summary>Nothing waits on a server, so a desktop counts as connected. Testers may say otherwise.</summary>
        public static bool testInternetPC { get; set; } = true;

        public static bool IsHaveInternet => testInternetPC;
    }

    public static partial class ULogSender
    {
        /// <summary>Something was gained. A desktop keeps no such log.</summary>
        public static void send307ProductLog(int type, string items, string param1, string param2) { }
    }

    public static partial class UMail
    {
        /// <summary>Only a phone has this mailbox: nobody answers.</summary>
        public static void getMailList(Action<string> callback) => Debugger.Log("getMailList 该接口需要在手机上可用！");
    }

    public static partial class UServerData
    {
        /// <summary>A number that the makers can change from afar.</summary>
        public static int GetServerParamI(string key, int deaultVal) => VyrSDK.GetServerParamI(key, deaultVal);
    }
}
