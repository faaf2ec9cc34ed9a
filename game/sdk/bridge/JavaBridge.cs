namespace Kilnheart;

/// <summary>The only door to the publisher's library: calls go out by name, answers come back to named objects.</summary>
public static class JavaBridge
{
    /// <summary>Counts restarts within the process: a message for an earlier game must not reach the next.</summary>
    static int session;

    static JavaBridge() => Game.Resetting += static () => session++;

    /// <summary>A build for a phone registers its library before the game starts. A desktop has none.</summary>
    public static IJavaLibrary? Library { get; set; }

    /// <summary>The one switch between the phone's branches and the desktop's.</summary>
    public static bool HasLibrary => Library != null;

    public static JavaClass? FindClass(string name) =>
        Library is { } library && library.HasClass(name) ? new(library, name) : null;

    /// <summary>From any thread. The message arrives on the main thread at the start of the next frame.</summary>
    public static void SendMessage(string objectName, string method, string text)
    {
        int sentIn = session;
        MainThread.Post(() =>
        {
            if (sentIn == session)
                MessageReceiver.Deliver(objectName, method, text);
        });
    }
}
