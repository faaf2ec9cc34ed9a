namespace Kilnheart;

public partial class EntityBase
{
    readonly EntityHitCtrl mHitCtrl = new();
    int collidercount = 1;

    // What it crosses by itself, and whether a jump lets it cross everything for now.
    bool bFlyStone;
    bool bFlyWater;
    bool jumping;

    /// <summary>Counts requests: the colliders are on while there are no more against than for them.</summary>
    public virtual void SetCollider(bool enable)
    {
        collidercount += enable ? 1 : -1;
        mHitCtrl.SetCollider(collidercount > 0);
    }

    public void RemoveColliders() => mHitCtrl.RemoveColliders();

    public void SetTrigger(bool value) => mHitCtrl.SetTrigger(value);

    public bool GetTrigger() => mHitCtrl.GetTrigger();

    public bool GetColliderTrigger() => mHitCtrl.GetColliderTrigger();

    public bool GetColliderEnable() => mHitCtrl.GetColliderEnable();

    public float GetColliderHeight() => mHitCtrl.GetColliderHeight();

    /// <summary>Nobody can push it aside.</summary>
    public bool StandsFast => rigid is { Frozen: true } && GetColliderEnable();

    /// <summary>The radius that other actors meet.</summary>
    public float GetBodyRadius() => mHitCtrl.GetBodyRadius();

    /// <summary>How far two bodies are apart; negative where they overlap.</summary>
    public float GapTo(EntityBase other) =>
        Ballistics.GroundDistance(position, other.position) - GetBodyRadius() - other.GetBodyRadius();

    /// <summary>The radius that walls meet.</summary>
    public float GetCollidersSize() => mHitCtrl.GetCollidersSize();

    public void SetCollidersScale(float scale) => mHitCtrl.SetCollidersScale(scale);

    /// <summary>Gives the body this scale, and lets the collider grow or shrink with it.</summary>
    public void SetBodyScale(float scale)
    {
        float last = m_Body.GetBodyScale();
        if (scale <= 0 || scale == last)
            return;
        mHitCtrl.SetBodyScale(scale / last);
        m_Body.SetBodyScale(scale);
    }

    /// <summary>Whether it crosses stones.</summary>
    public bool GetFlying() => bFlyStone || jumping;

    public void SetFlying(bool fly)
    {
        SetFlyWater(fly);
        SetFlyStone(fly);
    }

    public void SetFlyWater(bool fly)
    {
        bFlyWater = fly;
        SetFlyOne(EntityHitCtrl.Entity2Water, fly || jumping);
    }

    public void SetFlyStone(bool fly)
    {
        bFlyStone = fly;
        SetFlyOne(EntityHitCtrl.Entity2Stone, GetFlying());
        if (Child != null)
            m_Body.SetFlyStone(GetFlying());
        OnSetFlying(GetFlying());
    }

    public void SetFlyOne(string layer, bool fly) => mHitCtrl.SetFlyOne(layer, fly);

    /// <summary>False lets it cross stones and water, for a jump; true gives it its own crossing back.</summary>
    public void SetObstacleCollider(bool value)
    {
        jumping = !value;
        SetFlyWater(bFlyWater);
        SetFlyStone(bFlyStone);
    }

    protected virtual void OnSetFlying(bool fly) { }
}
