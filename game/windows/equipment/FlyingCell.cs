namespace Kilnheart;

/// <summary>Beside a <see cref="BagOneCtrl"/>: carries the picture of a thing from one place of a window to another.</summary>
public sealed class FlyingCell : Component
{
    const float Seconds = .3f;
    const float SwollenScale = 1.25f;

    Tween? flight;

    public BagEntry Entry => Get<BagOneCtrl>()!.Entry;

    /// <summary>A flight that is still under way lands first.</summary>
    public void Fly(BagEntry entry, Vector3 from, Vector3 to, Action onLanded)
    {
        Land();
        Node.Active = true;
        Get<BagOneCtrl>()!.Init(entry);
        Node.Position = from;
        Node.LocalScale = Vector3.One;
        flight = Tweens
            .Sequence(this)
            .Then(Node.MoveTo(to, Seconds).Ease(Ease.Out))
            .At(0, Node.ScaleTo(SwollenScale, Seconds / 2))
            .At(Seconds / 2, Node.ScaleTo(1, Seconds / 2))
            .Call(() =>
            {
                flight = null;
                Node.Active = false;
                onLanded();
            });
    }

    /// <summary>Ends the flight now, with all that follows from it.</summary>
    public void Land() => flight?.Finish();

    /// <summary>Where a flight from or to a cell begins or ends, whatever the cell's pivot.</summary>
    public static Vector3 MiddleOf(Node cell) =>
        cell.ToWorldPoint(new Vector3((cell.Rect!.Low + cell.Rect.High) / 2, 0));

    /// <summary>The little bounce of a cell in which something has landed.</summary>
    public static void Bump(Node cell)
    {
        Tweens.Kill(cell);
        cell.LocalScale = new Vector3(SwollenScale);
        cell.ScaleTo(1, Seconds).Ease(Ease.BackOut).Unscaled();
    }
}
