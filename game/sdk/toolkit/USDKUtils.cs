namespace Kilnheart;

/// Services of the publisher's toolkit.
public static partial class USDKUtils
{
    public static partial class UUser { public static string UID => ""; }

    public static partial class UMail
    {
        /// Only a phone has this mailbox: nobody answers.
        public static void getMailList(Action<string> callback) => Debugger.Log("getMailList 该接口需要在手机上可用！");
    }

    public static partial class UServerData
    {
        /// A number that the makers can change from afar.
        public static int GetServerParamI(string key, int deaultVal) => VyrSDK.GetServerParamI(key, deaultVal);
    }
}
