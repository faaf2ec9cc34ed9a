namespace Kilnheart;

/// <summary>What the log said, as it comes.</summary>
public sealed class LogPage : ToolPage
{
    PeltoToolView? view;

    public override string Name => "LOG";
    public override int Order => 1;

    public override void Open(PeltoToolView view)
    {
        this.view = view;
        if (PeltoLog.IsOpen)
            view.Add(
                "关",
                () =>
                {
                    view.ClearLog();
                    PeltoLog.Close();
                    view.Open(this);
                }
            );
        else
            view.Add(
                "开",
                () =>
                {
                    PeltoLog.Open();
                    view.Open(this);
                }
            );
        view.AddField("LOG ...");
        view.Field.Text = view.Filter;
    }

    public override void Typed(string text) => view!.Filter = text;

    public override void Frame()
    {
        if (!ReferenceEquals(view!.Text.Text, view.LogText))
            view.Text.Text = view.LogText;
    }
}
