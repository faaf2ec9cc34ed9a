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

/// <summary>Puts what its node shows into one sorting layer, once, and goes.</summary>
public sealed class MeshLayerHelper : Component
{
    public string LayerName = "Hit";
    public int order;

    /// <summary>All below too; only then the order counts.</summary>
    public bool changechild;

    protected override void FirstFrame()
    {
        if (!changechild)
        {
            if (Get<ISorted>() is { } own)
                own.SortingLayer = LayerName;
        }
        else
            foreach (var one in Node.GetAllBelow<ISorted>(true))
            {
                one.SortingLayer = LayerName;
                one.Order = order;
            }
        Destroy();
    }
}

/// <summary>Gives what is flat on its node one queue, once. Without autoPlay somebody asks for it.</summary>
public sealed class PeltoRenderQueue : Component
{
    public int renderQueueBase = 3000;
    public bool autoPlay = true;
    IEnumerable<Painter> Painters => Node.Components.OfType<Painter>();

    protected override void FirstFrame()
    {
        if (autoPlay)
            SetRenderQueue();
    }

    public void SetRenderQueue()
    {
        if (!Painters.Any())
            Log.Error("当前对象找不到 渲染对象");
        foreach (var one in Painters)
            one.Queue = renderQueueBase;
        On = false;
    }

    public void GetQueue() => Debugger.Log("当前序列 " + string.Join(' ', Painters.Select(one => one.Queue)));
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
