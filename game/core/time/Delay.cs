namespace Kilnheart;

/// <summary>Shows its node and all below only after a while.</summary>
public sealed class Delay : Component
{
    public float delayTime = 1;

    protected override void FirstFrame()
    {
        Show(false);
        this.After(delayTime, () => Show(true));
    }

    void Show(bool on)
    {
        Node.Active = on;
        foreach (var child in Node.Children)
            child.Active = on;
    }
}
