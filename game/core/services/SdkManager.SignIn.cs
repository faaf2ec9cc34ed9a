namespace Kilnheart;

/// <summary>
/// Where players sign in on a phone. A build for one puts its own into SdkManager.Platform; a desktop has none.
/// </summary>
public abstract class SignInPlatform
{
    public abstract string id { get; }
    public abstract string userName { get; }

    /// <summary>Asks for the player; the answer may come before the call returns.</summary>
    public abstract void Authenticate(Action<bool> answer);
}

public sealed class Vessa2AndroidHelper : CInstance<Vessa2AndroidHelper>
{
    public bool is_gp_avalible() => SdkManager.Platform != null;
}

// Signing in. Who can't, or doesn't want to, plays all the same: the callback always comes.
public static partial class SdkManager
{
    public static SignInPlatform? Platform;

    /// <summary>How a sign-in went.</summary>
    public sealed class LoginData
    {
        public bool bSuccess;
        public string? userid,
            username;
    }

    /// <summary>With the player, whose account is kept.</summary>
    public static void Login(Action<LoginData> callback) => Google_Login(callback);

    /// <summary>Without a word; the account is only told.</summary>
    public static void TryLogin(Action<LoginType, LoginData> callback) => Google_TryLogin(callback);

    public static void Google_Login(Action<LoginData> callback)
    {
        var data = new LoginData { userid = "" };
        if (!Vessa2AndroidHelper.Instance.is_gp_avalible() || !NetManager.IsNetConnect)
        {
            callback(data);
            return;
        }
        Note("SdkManager_Google.Google_Login start");
        Platform!.Authenticate(good =>
        {
            if (good)
            {
                Keep(data, LoginType.eGP, Platform.id);
                Note("SdkManager_Google login google userName:" + data.username);
                Note("SdkManager_Google login google id:" + data.userid);
                Note("SdkManager_Google login google 登录成功");
            }
            else
                Note("SdkManager_Google google Init return false.");
            callback(data);
        });
    }

    public static void Google_TryLogin(Action<LoginType, LoginData> callback)
    {
        var data = new LoginData();
        if (!Vessa2AndroidHelper.Instance.is_gp_avalible())
        {
            callback(LoginType.eGP, data);
            return;
        }
        Note("SdkManager_Google googlelogin Google_TryLogin start");
        Platform!.Authenticate(good =>
        {
            Note("SdkManager_Google googlelogin Google_TryLogin start callback " + good);
            Note(good ? "SdkManager_Google Google_TryLogin success " : "SdkManager_Google Google_TryLogin fail ");
            if (good)
            {
                data.userid = Platform.id;
                data.username = Platform.userName;
            }
            callback(LoginType.eGP, data);
        });
    }

    public static void GameCenter_TryLogin(Action<LoginType, LoginData> callback)
    {
        var data = new LoginData();
        AskGameCenter(id =>
        {
            if (id != "")
            {
                data.userid = id;
                data.username = Platform!.userName;
                LocalSave.Instance.SetUserLoginSDK(true);
            }
            callback(LoginType.eGameCenter, data);
        });
    }

    // The answer: the player's id, or nothing.
    internal static void AskGameCenter(Action<string> answer)
    {
        if (Platform is not { } platform)
        {
            answer("");
            return;
        }
        platform.Authenticate(good =>
        {
            var id = platform.id.Replace(":", "");
            Note($"GameCenter Login Callback {good} userid = {id}");
            answer(good ? id : "");
        });
    }

    internal static void Keep(LoginData data, LoginType type, string id)
    {
        data.bSuccess = true;
        data.userid = id;
        data.username = Platform!.userName;
        LocalSave.Instance.SetUserLoginSDK(true);
        LocalSave.Instance.SetUserID(type, id, data.username);
    }

    public static void login_check() => Note("SdkManager_GameCenter.login_check do nothing...");

    public static void login_check_start() => Note("SdkManager_GameCenter.login_check_start do nothing...");

    static void Note(string text) => Engine.Steps.Log.Note(text);
}
