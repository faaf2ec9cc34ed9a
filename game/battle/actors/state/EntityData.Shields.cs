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
        SetShieldCount(Math.Max(0, Shield_CurrentCount + count));
    }

    public void ResetShieldCount() => SetShieldCount(Shield_Count);

    /// <summary>Uses up one whole-hit shield, if there is one.</summary>
    public bool GetCanShieldCount()
    {
        if (Shield_CurrentCount <= 0)
            return false;
        SetShieldCount(Shield_CurrentCount - 1);
        return true;
    }

    public void ResetShieldHitValue() => SetShieldValue(attribute.Shield.Value);

    public void UpdateShieldValueChange(long change) => SetShieldValue(Shield_CurrentHitValue + change);

    /// <summary>Lets the shield take so much damage; answers how much it took.</summary>
    public long GetShieldHitValue(long damage)
    {
        long absorbed = Math.Clamp(Shield_CurrentHitValue, 0, damage);
        if (absorbed == 0)
            return 0;
        if (m_Entity.IsSelf)
            attribute.Shield.UpdateValueCount(-absorbed);
        SetShieldValue(Shield_CurrentHitValue - absorbed);
        return absorbed;
    }

    void SetShieldCount(long count)
    {
        Shield_CurrentCount = count;
        m_Entity.Shield_CountAction?.Invoke(count);
    }

    void SetShieldValue(long value)
    {
        Shield_CurrentHitValue = value;
        m_Entity.m_HPSlider?.UpdateHP();
        if (value > 0)
            mShieldObj ??= GameLogic.PlayEffect("Effect/Battle/Shield", m_Entity.m_Body.EffectMask);
        else if (mShieldObj != null)
        {
            GameLogic.EffectCache(mShieldObj);
            mShieldObj = null;
            if (m_Entity.IsSelf)
                attribute.Shield.InitValueCount(0);
        }
    }
}
