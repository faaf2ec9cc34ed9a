namespace Kilnheart;

/// <summary>How a hit is shown and treated.</summary>
public enum HitType
{
    Normal,
    Crit,
    HeadShot,
    Add,
    Rebound,
    Block,
    Miss,
    HPMaxChange,
}

public enum HitSourceType
{
    eBullet,
    eTrap,
    eBody,
    eBuff,
    eSkill,
    eRecover,
}

public enum EElementType
{
    eNone,
    eThunder,
    eFire,
    eIce,
    ePoison,
    eThunderFire,
    eSilence,
    eChaos,
    eFootban,
}

/// <summary>One change of HP on its way to an actor. Damage is negative.</summary>
public struct HitStruct
{
    /// <summary>None for traps, skills and heals.</summary>
    public EntityBase? source;

    /// <summary>What was asked for.</summary>
    public long before_hit;

    /// <summary>What the damage rules have made of it.</summary>
    public long real_hit;
    public HitType type;

    /// <summary>Of a bullet's hit only.</summary>
    public BulletBase? bullet;
    public HitSourceType sourcetype;

    /// <summary>A shot or a touch: it can miss, and may be paid back.</summary>
    public readonly bool IsBlow => sourcetype is HitSourceType.eBullet or HitSourceType.eBody;
    public EElementType element;
    public int soundid;

    /// <summary>The buff whose tick this is, or 0.</summary>
    public int buffid;
}
