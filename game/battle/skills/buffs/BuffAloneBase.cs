namespace Kilnheart;

/// <summary>
/// One running buff, driven by its Buff_alone row. The class "BuffAlone" + id, where there is one, adds behaviour of its
/// own. Damage is negative throughout.
/// </summary>
[FoundByName]
public partial class BuffAloneBase
{
    const int StunType = 1;
    const float FrostShareOnBosses = .5f;

    BuffRule rule = null!;

    /// <summary>For each periodic effect the time of its last tick.</summary>
    double[] lastTicks = [];
    double startTime;
    float seconds;
    bool holdsAttributes;
    bool stuns;
    bool removed;
    EElementType changeElement;
    Node? effect;

    public int BuffID => buff_data.BuffID;
    public bool IsEnd => buff_data.Time != 0 && Clock.HasPassed(seconds, startTime, Updater.AliveTime);
    protected Buff_alone buff_data { get; private set; } = null!;

    /// <summary>Who carries it.</summary>
    protected EntityBase m_Entity { get; private set; } = null!;

    /// <summary>Who sent it, as long as that actor exists.</summary>
    protected EntityBase? m_Target
    {
        get => field.Exists() ? field : null;
        private set;
    }

    /// <summary>The first number that it was sent with, such as what is left of a bouncing shot's power; else 1.</summary>
    protected float Strength { get; private set; }

    public void Init(EntityBase holder, EntityBase? source, Buff_alone row, ReadOnlySpan<float> args)
    {
        buff_data = row;
        rule = BuffRule.Of(row);
        m_Entity = holder;
        m_Target = source;
        Strength = args.IsEmpty ? 1 : args[0];
        ResetBuffTime(force: true);
        InitEffects();
        OnStart();
    }

    /// <summary>Starts its time anew. A running stun is never drawn out.</summary>
    public void ResetBuffTime(bool force)
    {
        if (buff_data.BuffType == StunType && !force)
            return;
        OnResetBuffTime();
        bool isFrostOnBoss = rule.Element == EElementType.eIce && m_Entity.Type == EntityType.Boss;
        startTime = Updater.AliveTime + buff_data.Delay_time;
        seconds = buff_data.Time / 1000f * (isFrostOnBoss ? FrostShareOnBosses : 1);
    }

    /// <summary>Each effect ticks at most once a frame; a late one catches up over the next frames.</summary>
    public void OnUpdate()
    {
        if (rule.Element == EElementType.eSilence)
            FollowSilence();
        if (Updater.AliveTime < startTime)
            return;
        for (int i = 0; i < lastTicks.Length && !removed; i++)
        {
            var tick = rule.Effects[i];
            if (!Clock.HasPassed(tick.updatetime, lastTicks[i], Updater.AliveTime))
                continue;
            lastTicks[i] += tick.updatetime;
            ExcuteBuff(tick);
        }
    }

    /// <summary>Undoes all that it did to its holder.</summary>
    public void Remove()
    {
        removed = true;
        var state = m_Entity.m_EntityData;
        if (holdsAttributes)
            ExcuteAttributes(-1);
        if (stuns)
            state.UpdateDizzy(-1);
        if (IsState(changeElement))
            state.RemoveElement(changeElement);
        HideSigns();
        state.EndSilence(); // the end of any buff lifts it, meant so
        OnRemove();
    }

    protected virtual void OnStart() { }

    /// <summary>At the start and at every refresh.</summary>
    protected virtual void OnResetBuffTime() { }

    protected virtual void OnRemove() { }

    /// <summary>May scale the amount of each hit.</summary>
    protected virtual float OnValue(float value) => value;

    /// <summary>One first or periodic effect.</summary>
    protected virtual void ExcuteBuff(in BuffRule.BuffData data)
    {
        float amount = WithElementBonus(OnValue(data.value * BaseAmount(data.hittype)));
        if (Math.Abs(amount) >= 1)
            Hit(m_Entity, m_Target, amount);
    }

    protected void Hit(EntityBase target, EntityBase? source, float amount)
    {
        if (target.Exists())
            target.m_EntityData.ExcuteBuffs(source, BuffID, buff_data.Attribute, amount);
    }

    /// <summary>Elements that change how the holder is steered, beyond its tint.</summary>
    static bool IsState(EElementType element) => element is EElementType.eChaos or EElementType.eFootban;

    static long AttackOf(EntityBase source)
    {
        long attack = source.m_EntityData.GetAttackBase(source.m_Weapon?.m_Data?.Attack ?? 0);
        return attack != 0 ? attack : source.m_EntityData.GetBodyHit();
    }

    void InitEffects()
    {
        bool isStun = buff_data.BuffType == StunType;
        bool takesHold = !isStun || GameLogic.Roll(buff_data.DizzyChance / 100f);
        if (takesHold)
            effect = m_Entity.GetEffect(buff_data.FxId);
        stuns = isStun && takesHold && m_Entity.m_EntityData.GetCanDizzy();
        if (stuns)
            m_Entity.m_EntityData.UpdateDizzy(1);
        ExcuteFirstEffects();
        if (isStun && !stuns)
            return;
        Tint();
        holdsAttributes = true;
        ExcuteAttributes(1);
        if (rule.Effects.Length > 0)
            lastTicks = new double[rule.Effects.Length];
        Array.Fill(lastTicks, Updater.AliveTime);
    }

    void ExcuteFirstEffects()
    {
        if (rule.Element == EElementType.eThunder)
            Excute_Thunder();
        else
            foreach (var first in rule.FirstEffects)
                ExcuteBuff(first);
    }

    void Tint()
    {
        if (rule.Element is EElementType.eNone or EElementType.eThunder or EElementType.ePoison)
            return;
        changeElement = rule.Element;
        m_Entity.m_Body.AddElement(changeElement);
        if (IsState(changeElement))
            m_Entity.m_EntityData.AddElement(changeElement);
    }

    /// <summary>The end of another buff lifts it, and another strike brings it back.</summary>
    void FollowSilence()
    {
        bool isSilent = m_Entity.m_EntityData.SlienceAttack;
        if (isSilent == (changeElement != EElementType.eNone))
            return;
        HideSigns();
        if (!isSilent)
            return;
        effect = m_Entity.GetEffect(buff_data.FxId);
        Tint();
    }

    void HideSigns()
    {
        GameLogic.EffectCache(ref effect);
        if (changeElement != EElementType.eNone)
            m_Entity.m_Body.RemoveElement(changeElement);
        changeElement = EElementType.eNone;
    }

    void ExcuteAttributes(int sign)
    {
        foreach (var attribute in rule.Attributes)
            m_Entity.m_EntityData.ExcuteAttributes(attribute, sign);
    }

    /// <summary>What the number of a hit is multiplied by; 0 where the kind needs a source and there is none.</summary>
    float BaseAmount(string hitType)
    {
        var source = m_Target?.m_EntityData;
        var holder = m_Entity.m_EntityData;
        return hitType switch
        {
            "Attack%" when m_Target is { } sender => AttackOf(sender),
            "AttackBase%" => source?.attribute.AttackValue.ValueCount ?? 0,
            "BodyHit%" => source?.GetBodyHit() ?? 0,
            "SourceHPMax%" => source?.MaxHP ?? 0,
            "SourceHP%" => source?.CurrentHP ?? 0,
            "TargetHPMax%" or "HPRecover%" => holder.MaxHP,
            "TargetHP%" => holder.CurrentHP,
            "HPRecoverBase%" => holder.attribute.GetHPBase(),
            "HPRecover" or "FixedDamage" => 1,
            _ => 0,
        };
    }

    float WithElementBonus(float amount) =>
        (rule.Element, m_Target?.m_EntityData.attribute) switch
        {
            (EElementType.eFire, { } cells) => (amount - cells.Att_Fire_Add.Value)
                * (1 + cells.Att_Fire_AddPercent.Value),
            (EElementType.ePoison, { } cells) => (amount - cells.Att_Poison_Add.Value)
                * (1 + cells.Att_Poison_AddPercent.Value),
            _ => amount,
        };
}
