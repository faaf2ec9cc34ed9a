namespace Kilnheart;

/// <summary>Splits into a fan between two headings of the room.</summary>
public class BulletDivideRangeBase : BulletDivideBase
{
    public int angle_min;
    public int angle_max;

    /// <summary>The whole fan is turned by up to half of this to either side.</summary>
    public int angle_random;

    protected override float ChildHeading(int index) =>
        float.Lerp(angle_min, angle_max, DivideCount == 1 ? .5f : index / (DivideCount - 1f));

    protected override void OnOverDistance() =>
        Divide("BulletDivideRandomBase", "OnOverDistance", Angles.Within(angle_random / 2f));
}
