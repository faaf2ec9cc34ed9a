namespace Kilnheart;

/// <summary>A ring on the ground that fills up until something lands or strikes there.</summary>
public sealed class AreaMark : Component
{
    const float Height = .03f;
    const float SmallestFill = .1f;

    public Node Fill = null!;

    /// <summary>share: from 0, just announced, to 1, about to hit.</summary>
    public void Show(Vector3 point, float share)
    {
        Node.Active = true;
        Node.Position = point.AtHeight(Height);
        Fill.LocalScale = new(float.Lerp(SmallestFill, 1, MathQel.Clamp01(share)));
    }

    public void Hide() => Node.Active = false;
}
