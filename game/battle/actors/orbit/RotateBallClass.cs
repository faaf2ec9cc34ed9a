namespace Kilnheart;

/// <summary>A ring whose items have two opposite ends, their children "0" and "1".</summary>
public sealed class RotateBallClass(EntityBase owner, string name, float degreesPerFrame, float radius)
    : RotateClass(owner, name, degreesPerFrame, arc: 180)
{
    protected override void OnAddorMove()
    {
        foreach (var item in items)
        {
            PlaceEnd(item.Find("0")!, radius);
            PlaceEnd(item.Find("1")!, -radius);
        }
    }

    static void PlaceEnd(Node end, float x) => end.LocalPosition = end.LocalPosition with { X = x };
}
