/*
 * Takes the library's "OnResult" message on a named node and hands its text to a callback, by
 * default only once.
 */
namespace Kilnheart;

/// <summary>Waits for one text.</summary>
public class OnStringResult : MessageReceiver
{
    public Action<string>? callback;
    public bool autoDestroy = true;

    public void OnResult(string data)
    {
        // Removal comes first, so the receiver is given up even if the callback throws.
        if (autoDestroy)
            Remove();
        callback?.Invoke(data);
    }

    void Remove()
    {
        // A node whose name contains the link object's name may carry other components, so there
        // only this one goes.
        bool sharesItsNode = Node.Name.Contains(SDKLinkUI.ObjectName);
        if (sharesItsNode)
            Destroy();
        else
            Node.Destroy();
    }
}
