using Engine.Interface;

namespace Kilnheart;

/// <summary>Says how far a finger may stray before it drags; the tutorials forbid drags altogether.</summary>
public sealed class EventSystemCtrl : Component
{
    public static EventSystemCtrl? Instance { get; private set; }
    int defaultDragThreshold;
    bool bEnable = true;

    protected override void FirstFrame()
    {
        defaultDragThreshold = Pointers.DragThreshold = (int)(Pointers.DragThreshold * GameLogic.WidthScale);
        Instance = this;
    }

    public void SetDragEnable(bool value)
    {
        if (value == bEnable)
            return;
        bEnable = value;
        Pointers.DragThreshold = value ? defaultDragThreshold : int.MaxValue;
    }

    protected override void Destroyed() => SetDragEnable(true);
}
