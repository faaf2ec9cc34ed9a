namespace Kilnheart;

/// <summary>What stands behind the bridge. It answers later through <see cref="JavaBridge.SendMessage"/>.</summary>
public interface IJavaLibrary
{
    /// <summary>The screen that the game runs in, as the library knows it.</summary>
    object CurrentActivity { get; }

    bool HasClass(string className);

    object? Call(string className, string method, object?[] arguments);
}
