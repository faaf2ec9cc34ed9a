namespace Kilnheart;

/// <summary>Keeps the last error of the log for whoever reports it.</summary>
public sealed class ErrorLog : Component
{
    const float Quiet = 5.5f;

    public string message { get; private set; } = "";

    // What is said while everything starts is not worth a report.
    protected override void FirstFrame() =>
        this.After(
            Quiet,
            () =>
            {
                if (Running)
                    Log.Written += Hear;
            }
        );

    protected override void Disabled() => Log.Written -= Hear;

    void Hear(string text, string stack, LogKind kind)
    {
        if (kind == LogKind.Warning && text.Contains(Tweens.WarningTag))
            SdkManager.Bugly_Report(Tweens.WarningTag, text, stack);
        string? what = kind switch
        {
            LogKind.Error => "Error",
            LogKind.Fault => "Exception",
            _ => null,
        };
        if (what != null)
            message = $"      receive an {what} log,condition={text},stackTrace={stack}";
        else if (kind == LogKind.Note)
            message = "";
    }
}
