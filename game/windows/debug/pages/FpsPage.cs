namespace Kilnheart;

public sealed class FpsPage : ToolPage
{
    public override string Name => "FPS";
    public override int Order => 3;

    public override void Open(PeltoToolView view)
    {
        if (view.Get<PeltoFPS>() is { } counter)
            view.Add(
                "Remove",
                () =>
                {
                    counter.DestroyNow();
                    view.Open(this);
                }
            );
        else
            view.Add(
                "ADD",
                () =>
                {
                    view.Node.Add<PeltoFPS>();
                    view.Open(this);
                }
            );
    }
}
