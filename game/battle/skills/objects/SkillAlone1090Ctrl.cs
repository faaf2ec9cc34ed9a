namespace Kilnheart;

/// <summary>
/// The orb that keeps its owner from all harm. Touches wear it down, and the first one after that bursts it. Args: hit
/// ratio of the burst, and its health as a share of the owner's.
/// </summary>
public sealed class SkillAlone1090Ctrl : SkillAloneAttrGoodBase
{
    public Node obj_Invincible = null!;
    public Node obj_Boom = null!;

    float hpNum;
    bool protects;

    public bool HasBurst => obj_Boom.Active;

    /// <summary>A trap has touched it. Burst this way, it stops protecting at once.</summary>
    public void ReduceShiledHpNum(float num)
    {
        hpNum -= Math.Abs(num);
        if (hpNum > 0)
            return;
        ShowBurst(true);
        Protect(false);
    }

    protected override void OnInit()
    {
        ShowBurst(false);
        hpNum = args[1] * m_Entity.m_EntityData.MaxHP;
        Protect(true);
    }

    protected override void OnDeInit() => Protect(false);

    protected override void TriggerEnter(EntityBase entity)
    {
        if (hpNum > 0)
        {
            hpNum -= entity.m_EntityData.GetBodyHit();
            return;
        }
        ShowBurst(true);
        AttackUnarmed(entity, args[0]);
        entity.PlayHittedSound();
    }

    void ShowBurst(bool burst)
    {
        obj_Invincible.Active = !burst;
        obj_Boom.Active = burst;
    }

    void Protect(bool on)
    {
        if (protects != on)
            m_Entity.m_EntityData.Modify_Invincible(on);
        protects = on;
    }
}
