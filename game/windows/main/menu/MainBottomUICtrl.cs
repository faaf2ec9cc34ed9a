namespace Kilnheart;

/// <summary>Lifts a panel's foot clear of the device's own bar. Its lowest strip stays at the edge of the screen.</summary>
public sealed class MainBottomUICtrl : Component
{
    public Node? bottomline;

    protected override void FirstFrame()
    {
        float height = PlatformHelper.GetBottomHeight();
        Node.Rect!.Place = new Vector2(0, height);
        bottomline?.Rect!.Place = new Vector2(0, -height / GameLogic.WidthScaleAll);
    }
}
