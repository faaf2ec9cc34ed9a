namespace Kilnheart;

/// <summary>Makes the objects that wait for an answer of the library.</summary>
public static class Receivers
{
    static int made;

    static Receivers() => Game.Resetting += static () => made = 0;

    /// <summary>The counter keeps apart those that are made in the same tick.</summary>
    public static string UniqueName(string prefix) => $"{prefix}{Clock.Now.Ticks}_{++made}";

    public static T Create<T>(string prefix, Action<T>? set = null)
        where T : Component, new() => new Node(UniqueName(prefix)).Add(set);

    /// <returns>The name to which the library sends "OnResult".</returns>
    public static string ForText(string prefix, Action<string>? callback) =>
        Create<OnStringResult>(prefix, receiver => receiver.callback = callback).Node.Name;
}
