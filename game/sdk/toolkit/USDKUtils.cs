namespace Kilnheart;

/// <summary>The services of the publisher's toolkit, as the game calls them.</summary>
public static class USDKUtils
{
    public static UGameChannel curChannel;

    static USDKUtils() => Game.Resetting += static () => curChannel = UGameChannel.@default;

    public static void LogOnTestChannel(string text)
    {
        if (!JavaBridge.HasLibrary)
            Log.Note(text);
    }

    public static void ShowTipsOnTestChannel(string text)
    {
        if (!JavaBridge.HasLibrary || UChannelID.IsTestChannel)
            UVelmorn.ShowAlertTip(text);
    }

    public static class UCommon
    {
        public static bool IsHaveInternet => UVelmorn.IsHaveInternet;

        /// <summary>-1 before any of the toolkit's pages was shown, 0 after the last has closed.</summary>
        public static int TopChargePageId => ULogPageManager.Instance.TopPageId;

        public static void setLanguageInf(ULanguageInf texts) => UVelmorn.Instance.mLanguageInf = texts;
    }

    public static class UUser
    {
        /// <summary>The player's id at the publisher; empty without an account.</summary>
        public static string UID => UVelmorn.UID;

        /// <param name="callback">Gets whether the name was taken, and the publisher's reply.</param>
        public static void UpdateNickName(string nickName, string phoneNum, Action<bool, string>? callback) =>
            UVelmorn.Instance.UpdateNickName(nickName, phoneNum, callback);
    }

    /// <summary>What the makers can change from afar.</summary>
    public static class UServerData
    {
        public static readonly Dictionary<string, string> serverDynamicData = [];

        static UServerData() =>
            Game.Resetting += static () =>
            {
                serverDynamicData.Clear();
                serverControlData = "";
            };

        /// <summary>The last package list that the publisher has called good.</summary>
        public static string serverControlData { get; internal set; } = "";

        public static int GetServerParamI(string key, int defaultVal) => VyrSDK.GetServerParamI(key, defaultVal);

        public static string GetServerParamS(string key, string defaultVal) => VyrSDK.GetServerParamS(key, defaultVal);
    }

    public static class UMail
    {
        /// <summary>Nobody ever answers.</summary>
        public static void getMailList(Action<string> callback) => UVelmorn.getMailList(callback);
    }

    public static class ULogSender
    {
        /// <summary>Something was paid for. The publisher is not told what is left, nor the level.</summary>
        public static void send307ConsumeLog(
            UPayReason costType,
            int costForItem,
            int costCount,
            int costItemId,
            int countAfterCost,
            int levelAfterCost,
            int pageId
        ) => VyrSDK.SendConsumeLog(costType == UPayReason.BuyItem, costCount, costItemId, costForItem, pageId);

        /// <summary>Something was gained. The publisher keeps no such log.</summary>
        public static void send307ProductLog(int type, string items, string param1, string param2) { }
    }

    public static class UChannelID
    {
        const string TestChannel = "999999";

        /// <summary>The store through which the game has come.</summary>
        public static string Current => UVelmorn.getChannelID();
        public static bool IsTestChannel => Current == TestChannel;
    }
}
