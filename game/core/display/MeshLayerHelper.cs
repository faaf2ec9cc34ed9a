using Engine.Drawing;

namespace Kilnheart;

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
