/*
 * Receives JSON texts about loading and playing, parses them into EventData and raises static
 * events, which LoaderManager subscribes to in startInit. Load results go out directly, while
 * show, close and play events pass through Raise, which adds the position looked up by channel and
 * unit. A reset of the game drops the subscribers.
 */
namespace Kilnheart;

/// <summary>Turns the library's messages about ads into events. Numbers in them are the position of the latest show.</summary>
public sealed class LoadEvents : MessageReceiver
{
    public const string ObjectName = "__dynamic_event__";

    public static event Action<bool, EventData>? LoadResultEvent;
    public static event Action<int, EventData>? ShowEvent;
    public static event Action<int, EventData>? CloseEvent;
    public static event Action<bool, int, EventData>? PlayResultEvent;

    static LoadEvents() =>
        Game.Resetting += static () =>
        {
            LoadResultEvent = null;
            ShowEvent = null;
            CloseEvent = null;
            PlayResultEvent = null;
        };

    /// <summary>
    /// Without subscribers the ?. skips the call and its arguments, so the text is not parsed.
    /// </summary>
    public void onLoadSuccess(string text) => LoadResultEvent?.Invoke(true, parse(text));

    public void onLoadFail(string text) => LoadResultEvent?.Invoke(false, parse(text));

    public void onStartShow(string text) => Raise(ShowEvent, text);

    public void onClose(string text) => Raise(CloseEvent, text);

    /// <summary>
    /// The lambda is never null, so Raise parses the text here even when nobody listens.
    /// </summary>
    public void onPlaySuccess(string text) => Raise((pos, item) => PlayResultEvent?.Invoke(true, pos, item), text);

    public void onPlayFail(string text) => Raise((pos, item) => PlayResultEvent?.Invoke(false, pos, item), text);

    static void Raise(Action<int, EventData>? subscribers, string text)
    {
        if (subscribers == null)
            return;
        var item = parse(text);
        subscribers(__InternalHelper.getPos(item.channel, item.unit), item);
    }

    /// <summary>
    /// Text that gives no object yields an EventData without channel and unit, for which FindUnit
    /// returns null.
    /// </summary>
    public static EventData parse(string text)
    {
        var item = new EventData();
        if (JsonExtension.ParseObject(text) is not { } json)
            return item;
        // This is the record from AdDetail.toJson, sent along as "revert" by IPlat.ToJson. The
        // names read here must match those written there.
        if (json.optJson("revert") is { } echo)
        {
            item.channel = echo.optString("channel");
            item.unit = echo.optString("unit");
            item.type = (AdType)echo.optInt("unitType", (int)AdType.Null);
            item.poolType = (AdType)echo.optInt("pool", (int)AdType.Null);
        }
        item.code = json.optInt("code");
        item.message = json.optString("msg");
        return item;
    }
}
