/*
 * Hands a text message to a callback and, unless autoDestroy is off, removes its own node on
 * arrival.
 */
namespace Kilnheart;

/// <summary>Waits for one text for the ad module.</summary>
public sealed class ADStringCallback : MessageReceiver
{
    public Action<string>? callback;
    public bool autoDestroy = true;

    public static ADStringCallback newInstance(string tag, Action<string>? callback) =>
        Receivers.Create<ADStringCallback>(tag + "_Result_Callback_", receiver => receiver.callback = callback);

    public void OnResult(string data)
    {
        // Comes before the callback, so one that throws does not leave the node behind.
        if (autoDestroy)
            Node.Destroy();
        callback?.Invoke(data);
        LogHelper.logI("ADStringCallback OnResult: {0}", data);
    }
}
