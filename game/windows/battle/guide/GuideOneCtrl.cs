namespace Kilnheart;

/// <summary>A tutorial's pointer: a shade with a hole, a ring and an arrow. Nothing can be dragged while it shows.</summary>
public sealed class GuideOneCtrl : Component
{
    public HighLightMask mHighLight = null!;
    public Node effect = null!;
    public Node container = null!;

    Node? target;

    public void SetTarget(Node element)
    {
        target = element;
        Follow();
    }

    protected override void Enabled()
    {
        EventSystemCtrl.Instance?.SetDragEnable(false);
        WindowUI.OnInGameWindowOpen += OnWindowOpened;
    }

    protected override void Disabled()
    {
        EventSystemCtrl.Instance?.SetDragEnable(true);
        WindowUI.OnInGameWindowOpen -= OnWindowOpened;
    }

    protected override void LateFrame() => Follow();

    // A window over the hole would leave nothing to tap.
    void OnWindowOpened(WindowID id, List<WindowID> open)
    {
        if (id is not (WindowID.WindowID_Guide or WindowID.WindowID_Mask))
            Node.Active = false;
    }

    // Nor would a hole over an element that is hidden.
    void Follow()
    {
        bool isThere = target?.ActiveInTree == true;
        mHighLight.Node.Active = isThere;
        effect.Active = isThere;
        if (!isThere)
            return;

        mHighLight.SetTarget(target);
        var (low, high) = target!.MakeRect().BoundsIn(Node);
        effect.LocalPosition = new((low + high) / 2, 0);
        container.MakeRect().Size = high - low;
    }
}
