namespace Tests;

/// <summary>Takes events, which leave only their line in the library's calls.</summary>
public sealed class LocalAnalytics
{
    public void Send(string category, string action, string label) { }

    public void sendStreamEvent(string eventName, string param, int newUser) { }

    public void sendStreamEventJson(string eventName, string json, int newUser) { }
}
