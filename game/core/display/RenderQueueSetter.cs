using Engine.Drawing;

namespace Kilnheart;

/// Keeps a picture, line or effect of the world among those of the interface. A changed queue takes the order along.
public sealed class RenderQueueSetter : Component
{
    public int renderQueue = 3100, sortingOrder = 10;
    int applied;
    Painter? renderer;

    protected override void Created()
    {
        renderer = Get<Painter>();
        Apply();
    }

    protected override void Frame()
    {
        if (renderQueue == applied) return;
        if (renderer != null) renderer.SortingLayer = "UI";
        Apply();
    }

    void Apply()
    {
        applied = renderQueue;
        if (renderer != null) (renderer.Queue, renderer.Order) = (renderQueue, sortingOrder);
    }
}

/// Puts what its node shows into one sorting layer, once, and goes.
public sealed class MeshLayerHelper : Component
{
    public string LayerName = "Hit";
    public int order;
    /// All below too; only then the order counts.
    public bool changechild;

    protected override void FirstFrame()
    {
        if (!changechild) { if (Get<ISorted>() is { } own) own.SortingLayer = LayerName; }
        else foreach (var one in Node.GetAllBelow<ISorted>(true)) (one.SortingLayer, one.Order) = (LayerName, order);
        Destroy();
    }
}
