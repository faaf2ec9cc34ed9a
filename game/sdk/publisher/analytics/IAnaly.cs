/*
 * Sets out what an analytics platform can do; each operation does nothing unless overridden, so a
 * platform without analytics needs no code.
 */
namespace Kilnheart;

public abstract class IAnaly
{
    public virtual void Init() { }

    public virtual void SendLog(string category, string action, string label) { }

    public virtual void SendStreamEvent(string eventName, string param, bool newUserEvent) { }

    public virtual void SendStreamEventJson(string eventName, string json, bool newUserEvent) { }
}

/// <summary>The desktop sends no events.</summary>
public sealed class Analy_Editor : IAnaly;
