namespace Kilnheart;

public enum EHittedType
{
    eInvincible,
    eNormal,

    /// <summary>The hit lands, but the body does not flinch.</summary>
    eDefence,
}

/// <summary>How an actor takes one hit: whether at all, how hard, and where it is pushed.</summary>
public struct HittedData()
{
    public EHittedType type = EHittedType.eNormal;

    /// <summary>Factor on a bullet's damage.</summary>
    public float hitratio = 1;

    /// <summary>Strength of the knock-back.</summary>
    public float backtatio = 1;

    /// <summary>The bullet's heading.</summary>
    public float angle;

    public void AddBackRatio(float back) => backtatio *= back;

    public void SetBullet(BulletBase bullet) => angle = bullet.Node.Angles.Y;

    public readonly bool GetCanHitted() => type != EHittedType.eInvincible;

    public readonly bool GetPlayHitted() => type != EHittedType.eDefence;
}
