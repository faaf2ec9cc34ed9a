namespace Qel.UI;

/// <summary>Keeps the content of a scroll view as long as the list in it.</summary>
public sealed class InfinityScrollContent : Component
{
    public InfinityScrollGroup? mGroup;

    protected override void Created()
    {
        mGroup ??= Node.GetBelow<InfinityScrollGroup>(inactiveToo: true);
        if (mGroup == null)
            return;
        mGroup.onSizeChange += FitContent;
        if (mGroup.itemCount > 0)
            FitContent(mGroup.Node.MakeRect().Size); // its owner was there first
    }

    public void FitContent(Vector2 size)
    {
        var rect = Node.MakeRect();
        rect.Extra =
            mGroup!.sortAxis == InfinityScrollGroup.Axis.Vertical
                ? rect.Extra with
                {
                    X = size.X,
                }
                : rect.Extra with
                {
                    Y = size.Y,
                };
    }
}
