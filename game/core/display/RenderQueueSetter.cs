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

/// <summary>The same for the order, that of bodies included.</summary>
public sealed class PeltoSortingOrder : Component
{
    public int sortingOrder = 200;
    public bool autoPlay = true;
    IEnumerable<ISorted> Sorted => Node.Components.OfType<ISorted>();

    protected override void FirstFrame()
    {
        if (autoPlay)
            SetSortingOrder();
    }

    public void SetSortingOrder()
    {
        foreach (var one in Sorted)
            one.Order = sortingOrder;
        On = false;
    }

    public void GetOrder() => Debugger.Log("当前序列 " + string.Join(' ', Sorted.Select(one => one.Order)));
}
