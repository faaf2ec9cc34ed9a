namespace Kilnheart;

/// <summary>
/// The Lobster Emperor: a blow that notes in the log when it begins and ceases to hurt, and when it ends. Meant so: the notes
/// are all that it adds.
/// </summary>
public class Bullet5048 : BulletHitOnceBase
{
    public override void BoxEnable(bool enable)
    {
        base.BoxEnable(enable);
        Debugger.Log("BoxEnable");
    }

    protected override void overDistance()
    {
        base.overDistance();
        Debugger.Log("overDistance");
    }

    protected override void OnOverDistance()
    {
        base.OnOverDistance();
        Debugger.Log("OnOverDistance");
    }
}

/// <summary>Unused so far: a pyre.</summary>
public sealed class Bullet5128 : Bullet5048;

/// <summary>A rain of arrows on a spot.</summary>
public sealed class Bullet1010837 : Bullet5048;

/// <summary>A whirl on a spot.</summary>
public sealed class Bullet1010838 : Bullet5048;

/// <summary>A whirl that notes only its end.</summary>
public sealed class Bullet1010808 : BulletHitOnceBase
{
    protected override void overDistance()
    {
        base.overDistance();
        Debugger.Log("overDistance");
    }
}
