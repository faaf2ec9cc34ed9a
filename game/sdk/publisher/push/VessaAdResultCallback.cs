using static Kilnheart.AdPlayResultCode;

namespace Kilnheart;

/// <summary>Hears how an ad of the library's own ended. Each text is the kind of ad, some with "_" and a number.</summary>
public sealed class VessaAdResultCallback : MessageReceiver
{
    public Action<bool, PushType, AdPlayResultCode, float>? OnResultEvt;

    public void OnSuccess(string text) => Tell("OnSuccess", text, 成功);

    public void OnVIPSkip(string text) => Tell("OnSuccess", text, VIP跳过);

    public void OnFail(string text) => Tell("OnFail", text, 未知);

    public void OnSkip(string text) => Tell("OnSkip", text, 跳过);

    public void OnNoData(string text) => Tell("OnNoData", text, 无数据);

    public void OnPlaying(string text) => Tell("OnPlaying", text, 其他广告播放中);

    public void OnLimit(string text) => Tell("OnLimit", text, 上限);

    public void OnCD(string text) => Tell("OnCD:" + text, text, CD);

    public void OnVyrWallReward(string text) => Tell("OnVyrWallReward:" + text, text, 成功);

    public string toString()
    {
        Log.Note("toString");
        return "[VessaAdResultCallback]";
    }

    void Tell(string trace, string text, AdPlayResultCode code)
    {
        Log.Note(trace);
        string[] parts = text.Split('_');
        var kind = (PushType)(JsonExtension.ToInt(parts[0]) ?? 0);
        float value = JsonExtension.ToFloat(parts.ElementAtOrDefault(1)) ?? 0;
        OnResultEvt?.Invoke(code is 成功 or VIP跳过, kind, code, value);
    }
}
