/*
 * Answers typed questions about remote settings and takes in the package list that supplies some
 * of them. A getter asks the user object first, then the stored list, and last falls back on the
 * caller's default. OnPackageList stores the text, merges its "param" object into
 * serverDynamicData and only then raises the event, so subscribers already read the new values. A
 * reset of the game clears the text, the values and the subscribers.
 */
namespace Kilnheart;

// Settings that the makers can change from afar. The account's remote values win over those of the package list.
public static partial class VyrSDK
{
    /// <summary>
    /// Values are kept as text and converted at each read, so one key can be asked for as different
    /// types.
    /// </summary>
    static readonly Dictionary<string, string> serverDynamicData = [];

    /// <summary>The package list has arrived; its text may be empty.</summary>
    public static event Action<string>? OnGotPackageListDataEvent;

    /// <summary>The text of the latest package list.</summary>
    public static string serverControlData { get; private set; } = "";

    /// <summary>
    /// From the package list a number above 0 is true: "2" gives true, "0" and "-1" give false.
    /// Text such as "true" is no number and gives the default.
    /// </summary>
    public static bool GetServerParamB(string key, bool defaultVal) =>
        hasRemoteConfig(key) ? getRemoteBooleanParam(key, defaultVal)
        : JsonExtension.ToInt(serverDynamicData.GetValueOrDefault(key)) is { } number ? number > 0
        : defaultVal;

    /// <summary>
    /// A package value must be a whole number: "5" gives 5, but "5.5" gives the default.
    /// </summary>
    public static int GetServerParamI(string key, int defaultVal) =>
        hasRemoteConfig(key)
            ? (int)getRemoteLongParam(key, defaultVal)
            : JsonExtension.ToInt(serverDynamicData.GetValueOrDefault(key)) ?? defaultVal;

    public static float GetServerParamF(string key, float defaultVal) =>
        hasRemoteConfig(key)
            ? (float)getRemoteDoubleParam(key, defaultVal)
            : JsonExtension.ToFloat(serverDynamicData.GetValueOrDefault(key)) ?? defaultVal;

    /// <summary>
    /// An empty text stored under the key is returned as it is; the default serves only a missing
    /// key.
    /// </summary>
    public static string GetServerParamS(string key, string defaultVal) =>
        hasRemoteConfig(key)
            ? getRemoteStringParam(key, defaultVal)
            : serverDynamicData.GetValueOrDefault(key, defaultVal);

    public static bool hasRemoteConfig(string key) => user.hasRemoteParam(key);

    public static string getRemoteStringParam(string key, string defaultVal) =>
        user.getRemoteStringParam(key, defaultVal);

    public static bool getRemoteBooleanParam(string key, bool defaultVal) =>
        user.getRemoteBooleanParam(key, defaultVal);

    public static long getRemoteLongParam(string key, long defaultVal) => user.getRemoteLongParam(key, defaultVal);

    public static double getRemoteDoubleParam(string key, double defaultVal) =>
        user.getRemoteDoubleParam(key, defaultVal);

    internal static void OnPackageList(string data)
    {
        // An empty list leaves the earlier text and values in place, yet the event below is still
        // raised with the empty text.
        if (data != "")
        {
            serverControlData = data;
            // Text that is no JSON object, or has no "param" object, adds no values, though it has
            // already replaced serverControlData.
            ParseParam(JsonExtension.ParseObject(data).optJson("param") ?? []);
        }
        if (OnGotPackageListDataEvent == null)
            return;
        Log.Note("call event");
        OnGotPackageListDataEvent(data);
    }

    static void ParseParam(System.Text.Json.Nodes.JsonObject param)
    {
        foreach (var (key, value) in param.Where(member => member.Key != ""))
        {
            // Later lists overwrite key by key, so a key missing from a newer list keeps its old
            // value. A JSON null is stored as the empty text.
            serverDynamicData[key] = value.AsText();
            Log.Note($"{key}=> {serverDynamicData[key]}");
        }
    }
}
