/*
 * Forwards start-up and events to the analytics implementation that VyrControl returns, asked for
 * anew at each call. Init must come before the events, since the phone's implementation drops them
 * until it has its Java class.
 */
namespace Kilnheart;

/// <summary>The publisher's stream of events, and its older event log.</summary>
public sealed class Analystics
{
    static IAnaly Platform => VyrControl.getAnalyImpl();

    public void Init() => Platform.Init();

    public void SendLog(string category, string action, string label) => Platform.SendLog(category, action, label);

    public void SendStreamEvent(string eventName, string param, bool newUserEvent) =>
        Platform.SendStreamEvent(eventName, param, newUserEvent);

    public void SendStreamEventJson(string eventName, string json, bool newUserEvent) =>
        Platform.SendStreamEventJson(eventName, json, newUserEvent);
}
