/*
 * Turns the library's separate result messages into one typed event. Each On method picks a result
 * code and hands its text to Tell, which logs it, splits it and raises OnResultEvt. Push_GP sets
 * that field right after creating the receiver.
 */
namespace Kilnheart;

/// <summary>Hears how an ad of the library's own ended. Each text is the kind of ad, some with "_" and a number.</summary>
public sealed class VessaAdResultCallback : MessageReceiver
{
    public Action<bool, PushType, AdPlayResultCode, float>? OnResultEvt;

    public void OnSuccess(string text) => Tell("OnSuccess", text, AdPlayResultCode.Success);

    /// <summary>
    /// Logged under the same name as OnSuccess, so only the code tells the two apart.
    /// </summary>
    public void OnVIPSkip(string text) => Tell("OnSuccess", text, AdPlayResultCode.SkippedForVip);

    public void OnFail(string text) => Tell("OnFail", text, AdPlayResultCode.Unknown);

    public void OnSkip(string text) => Tell("OnSkip", text, AdPlayResultCode.Skipped);

    public void OnNoData(string text) => Tell("OnNoData", text, AdPlayResultCode.NoAd);

    public void OnPlaying(string text) => Tell("OnPlaying", text, AdPlayResultCode.OtherAdPlaying);

    public void OnLimit(string text) => Tell("OnLimit", text, AdPlayResultCode.LimitReached);

    public void OnCD(string text) => Tell("OnCD:" + text, text, AdPlayResultCode.CoolingDown);

    public void OnVyrWallReward(string text) => Tell("OnVyrWallReward:" + text, text, AdPlayResultCode.Success);

    public string toString()
    {
        Log.Note("toString");
        return "[VessaAdResultCallback]";
    }

    void Tell(string trace, string text, AdPlayResultCode code)
    {
        Log.Note(trace);
        // For 1_30 the kind is Video and the value 30. For 0 alone the kind is AD and the value 0,
        // since there is no second part.
        string[] parts = text.Split('_');
        // Text that is no number falls back to 0, which is AD. The cast doesn't check the range,
        // so 2 gives a PushType without a name.
        var kind = (PushType)(JsonExtension.ToInt(parts[0]) ?? 0);
        float value = JsonExtension.ToFloat(parts.ElementAtOrDefault(1)) ?? 0;
        // An ad skipped for a VIP counts as shown, just like a success; every other code reports
        // false.
        OnResultEvt?.Invoke(code is AdPlayResultCode.Success or AdPlayResultCode.SkippedForVip, kind, code, value);
    }
}
