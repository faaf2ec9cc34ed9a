namespace Kilnheart;

/// <summary>Waits to hear whether the player has shared a picture.</summary>
public sealed class OnShareResult : MessageReceiver
{
    public Action<bool>? callback;

    public void OnResult(string data)
    {
        Node.Destroy();
        callback?.Invoke(JsonExtension.ToInt(data) == 1);
    }
}
