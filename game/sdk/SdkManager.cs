using System.Globalization;

namespace Kilnheart;

/// Reports to the makers. Errors go to the log, and play goes on; what the player does stays on the device: the events are only places to listen.
public static partial class SdkManager
{
    public const string app_start = "app_start", app_end = "app_end";
    const string FirstStart = "set_first_setup_time", LoginCount = "gamecenter_login_count";

    public static bool bLogEnable;

    public static class GAEventType { public const string DEAD_LAYER = "dead_layer"; }

    /// How a sign-in went.
    public sealed class LoginData { public bool bSuccess; public string? userid, username; }

    // ---- errors

    public static void Bugly_Report(string? name, string? message, string? stackTrace = null) => Engine.Steps.Log.Error("name " + name + " me " + message);
    /// Only where the condition doesn't hold.
    public static void Bugly_Report(bool excute, string? name, string? message) { if (!excute) Bugly_Report(name, message); }
    public static void Bugly_Report(Exception e, string? message) => Engine.Steps.Log.Error("Exception " + e + " me " + message);

    // ---- the first start, in ticks, and how often the player has signed in

    public static void set_first_setup_time() { if (!PlayerPrefsEncrypt.HasKey(FirstStart)) PlayerPrefsEncrypt.SetLong(FirstStart, Clock.UtcNow.Ticks); }
    public static long get_first_setup_time() => PlayerPrefsEncrypt.GetLong(FirstStart);
    public static int GameCenter_get_login_count() => PlayerPrefsEncrypt.GetInt(LoginCount);
    public static void GameCenter_add_login_count() => PlayerPrefsEncrypt.SetInt(LoginCount, GameCenter_get_login_count() + 1);
    public static void GameCenter_clear_login_count() => PlayerPrefsEncrypt.SetInt(LoginCount, 0);

    // ---- sign-in: there is no platform to sign in to, which is no error

    public static void Login(Action<LoginData> callback) => callback(new() { userid = "" });
    public static void TryLogin(Action<LoginType, LoginData> callback) => callback(LoginType.eGP, new());
    /// Back to the login window.
    public static void OnLogin()
    {
        WindowUI.CloseAllWindows();
        WindowUI.ShowWindow(WindowID.WindowID_Login);
    }
    public static void login_check() => Engine.Steps.Log.Note("SdkManager_GameCenter.login_check do nothing...");
    public static void login_check_start() => Engine.Steps.Log.Note("SdkManager_GameCenter.login_check_start do nothing...");
    public static void ShuShu_Login(string name) { }
    public static void Log(string value) { if (bLogEnable) Engine.Steps.Log.Note(string.Create(CultureInfo.InvariantCulture, $"ShuShu TGAnalysis : {value}")); }
}
