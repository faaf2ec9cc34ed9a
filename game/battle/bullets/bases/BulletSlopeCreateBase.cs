namespace Kilnheart;

/// <summary>Falls on a point and scatters a ring of bullets there.</summary>
public class BulletSlopeCreateBase : BulletSlopeBase
{
    public int DivideID;
    public int DivideCount;
    public int AngelOffset;

    /// <summary>The height at which the ring starts, and its radius.</summary>
    public float Height = .3f;
    public float ForwardLength;

    protected override void OnOverDistance()
    {
        if (!BulletDivideBase.CanDivide(this, DivideID, DivideCount, "BulletDivideBase", "OnOverDistance"))
            return;
        for (int i = 0; i < DivideCount; i++)
        {
            float heading = 360f / DivideCount * i + AngelOffset;
            Spawn(DivideID, Node.Position.AtHeight(Height) + Utils.GetDirection(heading) * ForwardLength, heading);
        }
    }
}
