namespace Kilnheart;

/// <summary>Splits into a ring of bullets at the end of its range or on a wall, also while its shooter is silenced.</summary>
public class BulletDivideBase : BulletBase
{
    public int DivideID;
    public int DivideCount;
    public int AngelOffset;

    /// <summary>The children carry only the shooter's attack.</summary>
    public bool ClearAttribute = true;

    protected virtual float ChildHeading(int index) => 360f / DivideCount * index + AngelOffset;

    protected override void OnOverDistance() => Divide("BulletDivideBase", "OnOverDistance");

    protected override void OnHitWall() => OnOverDistance();

    protected void Divide(string source, string step, float turn = 0)
    {
        if (!CanDivide(this, DivideID, DivideCount, source, step))
            return;
        var from = Node.Position.AtHeight(Ballistics.FlightHeight);
        for (int i = 0; i < DivideCount; i++)
            GameLogic.Release.Bullet.CreateBulletInternal(
                m_Entity,
                DivideID,
                from,
                ChildHeading(i) + turn,
                ClearAttribute
            );
    }

    /// <summary>Reports a template that names no child or no count.</summary>
    internal static bool CanDivide(BulletBase bullet, int childId, int count, string source, string step)
    {
        if (childId != 0 && count != 0)
            return true;
        SdkManager.Bugly_Report(
            source,
            $"{bullet.Node.Name} {step} {(childId == 0 ? "DivideID" : "DivideCount")} == 0"
        );
        return false;
    }
}
