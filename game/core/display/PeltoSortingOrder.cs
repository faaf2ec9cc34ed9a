using Engine.Drawing;

namespace Kilnheart;

/// <summary>Gives all that its node shows one order, once, bodies included. Without autoPlay somebody asks for it.</summary>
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
