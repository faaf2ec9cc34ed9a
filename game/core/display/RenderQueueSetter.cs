using Engine.Drawing;

namespace Kilnheart;

/// <summary>
/// Keeps a picture, line or effect of the world among those of the interface. A changed queue takes the order along.
/// </summary>
public sealed class RenderQueueSetter : Component
{
    public int renderQueue = 3100,
        sortingOrder = 10;
    int applied;
    Painter? renderer;

    protected override void Created()
    {
        renderer = Get<Painter>();
        Apply();
    }

    protected override void Frame()
    {
        if (renderQueue == applied)
            return;
        if (renderer != null)
            renderer.SortingLayer = "UI";
        Apply();
    }

    void Apply()
    {
        applied = renderQueue;
        if (renderer != null)
        {
            renderer.Queue = renderQueue;
            renderer.Order = sortingOrder;
        }
    }
}
