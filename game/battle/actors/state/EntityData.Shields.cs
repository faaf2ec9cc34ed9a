namespace Kilnheart;

// Two kinds of shield: one takes a number of whole hits, the other an amount of damage.
public sealed partial class EntityData
{
    long Shield_Count;
    Node? mShieldObj;

    public long Shield_CurrentCount { get; private set; }
    public long Shield_CurrentHitValue { get; private set; }

    public void AddShieldCount(long count)
    {
        Shield_Count += count;
        UpdateShieldCount(Math.Max(0, Shield_CurrentCount + count));
    }

    public void AddShieldCountAction(Action<long> action) => m_Entity.Shield_CountAction += action;

    public void RemoveShieldCountAction(Action<long> action) => m_Entity.Shield_CountAction -= action;

    public void ResetShieldCount() => UpdateShieldCount(Shield_Count);

    /// <summary>Uses up one whole-hit shield, if there is one.</summary>
    public bool GetCanShieldCount()
    {
        if (Shield_CurrentCount <= 0)
            return false;
        UpdateShieldCount(Shield_CurrentCount - 1);
        return true;
    }

    public void ResetShieldHitValue() => UpdateShieldValue(attribute.Shield.Value);

    public void UpdateShieldValueChange(long change) => UpdateShieldValue(Shield_CurrentHitValue + change);

    /// <summary>Lets the shield take so much damage; answers how much it took.</summary>
    public long GetShieldHitValue(long damage)
    {
        long absorbed = Math.Clamp(Shield_CurrentHitValue, 0, damage);
        if (absorbed == 0)
            return 0;
        if (m_Entity.IsSelf)
            attribute.Shield.UpdateValueCount(-absorbed);
        UpdateShieldValue(Shield_CurrentHitValue - absorbed);
        return absorbed;
    }

    /// <summary>Gives the hero of a resumed run the shields that it had, whatever its skills and its room have given it.</summary>
    public void RestoreShields(long count, long value)
    {
        UpdateShieldCount(Math.Max(0, count));
        if (value < Shield_CurrentHitValue)
            GetShieldHitValue(Shield_CurrentHitValue - Math.Max(0, value));
        else
            UpdateShieldValue(value);
    }

    void RecordShields()
    {
        if (RecordsRun)
            LocalSave.Instance.BattleIn_UpdateShields(Shield_CurrentCount, Shield_CurrentHitValue);
    }

    void UpdateShieldCount(long count)
    {
        Shield_CurrentCount = count;
        RecordShields();
        m_Entity.Shield_CountAction?.Invoke(count);
    }

    void UpdateShieldValue(long value)
    {
        Shield_CurrentHitValue = value;
        RecordShields();
        m_Entity.m_HPSlider?.UpdateHP();
        m_Entity.Shield_ValueAction?.Invoke(value);
        if (value > 0)
            mShieldObj ??= GameLogic.PlayEffect("Effect/Battle/Shield", m_Entity.m_Body.EffectMask);
        else if (mShieldObj != null)
        {
            GameLogic.EffectCache(ref mShieldObj);
            if (m_Entity.IsSelf)
                attribute.Shield.InitValueCount(0);
        }
    }
}
