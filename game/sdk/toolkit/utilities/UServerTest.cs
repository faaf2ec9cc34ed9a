namespace Kilnheart;

public enum SDKType
{
    Android,
    DomesticIOS,
    OverseasIOS,
    GP,
}

/// <summary>
/// Lets a desktop ask the publisher's test servers, which the build names. A tester puts it into the scene; a phone
/// never has one.
/// </summary>
public sealed class UServerTest : Component
{
    const float TimeoutSeconds = 30;

    public SDKType mSDKType;

    /// <summary>Complains where a desktop has none.</summary>
    public static UServerTest? Instance
    {
        get
        {
            if (!JavaBridge.HasLibrary && InScene == null)
                Log.Error("你可以在场景中挂载UServerTest脚本，用来在PC上测试服务器的一些访问请求,手机无效");
            return InScene;
        }
    }

    internal static UServerTest? InScene => JavaBridge.HasLibrary ? null : World.Get<UServerTest>();

    /// <param name="callback">Gets the text of the answer; an empty one where there is no server or no answer.</param>
    public void getFromServer_(string url, Dictionary<string, string> fields, Action<string>? callback)
    {
        if (!JavaBridge.HasLibrary && callback != null)
            this.Run(Post(url, fields, callback));
    }

    IEnumerator<Wait> Post(string url, Dictionary<string, string> fields, Action<string> callback)
    {
        if (Enum.IsDefined(mSDKType))
            url = BuildSettings.Get("TestServers").Split(',').ElementAtOrDefault((int)mSDKType) + url;
        Log.Note("url=" + url);
        Dictionary<string, string> sender = new()
        {
            ["channel_id"] = USDKUtils.UChannelID.Current,
            ["app_id"] = USDKLinker.Instance.appId.ToString(),
            ["guid"] = USDKUtils.UUser.UID,
            ["uid"] = USDKUtils.UUser.UID,
            ["versionCode"] = NetConfig.AppVersionName,
            ["unlock"] = "1",
        };
        using var call = new HttpCall(
            HttpMethod.Post,
            url,
            new FormUrlEncodedContent(sender.Concat(fields)),
            TimeoutSeconds
        );
        yield return Wait.Until(() => call.IsOver);
        callback(call.Text);
    }
}
