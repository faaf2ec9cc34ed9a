using System.Reflection;

namespace Kilnheart;

/// <summary>
/// Hears the library's messages to the name of its node. A message calls the public method of the same name, which
/// takes the text or nothing.
/// </summary>
public abstract class MessageReceiver : Component
{
    static readonly List<MessageReceiver> all = [];

    protected override void Created() => all.Add(this);

    protected override void Destroyed() => all.Remove(this);

    /// <summary>A message that nobody hears is dropped, as is a second answer to a one-shot receiver.</summary>
    internal static void Deliver(string objectName, string method, string text)
    {
        foreach (var receiver in all.FindAll(one => !one.Doomed && one.Node.Name == objectName))
            receiver.Receive(method, text);
    }

    void Receive(string method, string text)
    {
        var withText = GetType().GetMethod(method, [typeof(string)]);
        var handler = withText ?? GetType().GetMethod(method, Type.EmptyTypes);
        bool isMessage = handler != null && handler.DeclaringType!.IsSubclassOf(typeof(MessageReceiver));
        if (isMessage)
            handler!.Invoke(this, BindingFlags.DoNotWrapExceptions, null, withText != null ? [text] : [], null);
    }
}
