/*
 * Sends analytics events over the Java bridge to the phone's library. Init looks up the Java class
 * and has to run first; while mJava is null, events are dropped and not queued.
 */
namespace Kilnheart;

/// <summary>The analytics of the phone's library.</summary>
public sealed class Analy_GP : IAnaly
{
    public const string ClassName = "com.publisher.sdks.analysis.Analystics";

    JavaClass? mJava;

    public override void Init() => mJava = JavaBridge.FindClass(ClassName);

    public override void SendLog(string category, string action, string label) =>
        mJava?.Call("Send", category, action, label);

    /// <summary>
    /// The flag crosses the bridge as a number, 1 for true and 0 for false.
    /// </summary>
    public override void SendStreamEvent(string eventName, string param, bool newUserEvent) =>
        mJava?.Call("sendStreamEvent", eventName, param, newUserEvent ? 1 : 0);

    public override void SendStreamEventJson(string eventName, string json, bool newUserEvent) =>
        mJava?.Call("sendStreamEventJson", eventName, json, newUserEvent ? 1 : 0);
}
