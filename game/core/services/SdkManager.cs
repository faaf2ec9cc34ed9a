namespace Kilnheart;

/// <summary>
/// Reports to the makers. Errors go to the log, and play goes on; what the player does stays on the device: the events
/// are only places to listen.
/// </summary>
public static partial class SdkManager
{
    public const string app_start = "app_start",
        app_end = "app_end";

    /// <summary>The game at a service for errors; it has none.</summary>
    public const string BuglyAppID = "";
    const string FirstStart = "set_first_setup_time",
        LoginCount = "gamecenter_login_count";

    public static bool bLogEnable;

    public static class GAEventType
    {
        public const string DEAD_LAYER = "dead_layer";
    }

    // ---- errors

    public static void Bugly_Report(string? name, string? message, string? stackTrace = null) =>
        Engine.Steps.Log.Error("name " + name + " me " + message);

    /// <summary>Only where the condition doesn't hold.</summary>
    public static void Bugly_Report(bool excute, string? name, string? message)
    {
        if (!excute)
            Bugly_Report(name, message);
    }

    public static void Bugly_Report(Exception e, string? message) =>
        Engine.Steps.Log.Error("Exception " + e + " me " + message);

    // ---- the first start, in ticks, and how often the player has signed in

    public static void set_first_setup_time()
    {
        if (!PlayerPrefsEncrypt.HasKey(FirstStart))
            PlayerPrefsEncrypt.SetLong(FirstStart, Clock.UtcNow.Ticks);
    }

    public static long get_first_setup_time() => PlayerPrefsEncrypt.GetLong(FirstStart);

    public static int GameCenter_get_login_count() => PlayerPrefsEncrypt.GetInt(LoginCount);

    public static void GameCenter_add_login_count() =>
        PlayerPrefsEncrypt.SetInt(LoginCount, GameCenter_get_login_count() + 1);

    public static void GameCenter_clear_login_count() => PlayerPrefsEncrypt.SetInt(LoginCount, 0);

    // ---- the services that would listen: there are none to start

    public static void InitSdks() => Umeng_Init();

    public static void Umeng_Init() => bLogEnable = false;

    public static void ShuShu_Init() { }

    public static void Bugly_Init() { }

    public static void Facebook_Init() { }

    public static void ShuShu_Login(string name) { }

    public static void Log(string value)
    {
        if (bLogEnable)
            Engine.Steps.Log.Note("ShuShu TGAnalysis : " + value);
    }
}
