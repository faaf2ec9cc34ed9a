namespace Kilnheart;

/// <summary>Sheds a ring of bullets at intervals, and flies on.</summary>
public class BulletFlyDivideBase : BulletDivideBase
{
    /// <summary>The ring is turned with the bullet's heading.</summary>
    public bool DependBulletAngle;

    /// <summary>Seconds between two rings; 0 for none.</summary>
    public float DivideTime;

    float nextDivide;

    protected override void OnInit() => nextDivide = DivideTime;

    protected override void OnOverDistance() { }

    protected override void OnFrame()
    {
        if (DivideTime <= 0 || Age <= nextDivide)
            return;
        nextDivide += DivideTime;
        Divide("BulletFlyDivideBase", "CreateDivideBullet", DependBulletAngle ? bulletAngle : 0);
    }
}
