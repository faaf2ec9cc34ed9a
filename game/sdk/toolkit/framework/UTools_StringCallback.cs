namespace Kilnheart;

/// <summary>Turns the library's message "OnResult" into a call.</summary>
public sealed class UTools_StringCallback : OnStringResult
{
    /// <returns>The name to which the library is to answer; empty without a callback.</returns>
    public static string newInstance(string tag, Action<string>? callback) =>
        callback == null
            ? ""
            : Receivers
                .Create<UTools_StringCallback>(tag + "_Result_Callback_", receiver => receiver.callback = callback)
                .Node.Name;
}

public static class InterfaceCallbackCreator
{
    public static string createCallback(string tag, Action<string>? callback) =>
        UTools_StringCallback.newInstance(tag, callback);
}
