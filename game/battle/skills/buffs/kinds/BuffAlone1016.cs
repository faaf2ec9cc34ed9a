namespace Kilnheart;

/// <summary>
/// A life line: each tick drains the nearest opponent, and heals the holder or, for a pet, its owner. Args: range,
/// percent of base health healed, percent of attack drained.
/// </summary>
public class BuffAlone1016 : BuffAloneBase
{
    LifeLineCtrl? mLineCtrl;

    protected override void ExcuteBuff(in BuffRule.BuffData data)
    {
        if (GameLogic.Entities.GetNearEntity(m_Entity, buff_data.Args[0], sameteam: false) is not { } target)
        {
            RemoveLine();
            return;
        }
        DrawLine(target);
        float hprecoverratio = buff_data.Args[1] / 100;
        float attackratio = buff_data.Args[2] / 100;
        var healed = (m_Entity as EntityBabyBase)?.GetParent() ?? m_Entity;
        Hit(target, m_Entity, -MathF.Ceiling(attackratio * m_Entity.m_EntityData.attribute.AttackValue.ValueCount));
        Hit(healed, m_Entity, MathF.Ceiling(hprecoverratio * healed.m_EntityData.attribute.GetHPBase()));
    }

    protected override void OnRemove() => RemoveLine();

    void DrawLine(EntityBase target)
    {
        if (mLineCtrl == null)
        {
            mLineCtrl = GameLogic.EffectGet("Effect/Attributes/LifeLine")?.Get<LifeLineCtrl>();
            mLineCtrl?.mCacheEvent = () => mLineCtrl = null;
        }
        mLineCtrl?.UpdateEntity(m_Entity, target);
    }

    void RemoveLine()
    {
        if (mLineCtrl.Exists())
            mLineCtrl.Cache();
        mLineCtrl = null;
    }
}

// The same line in ten strengths, which their rows tell.

/// <summary>The life line of level 1.</summary>
public sealed class BuffAlone10601 : BuffAlone1016;

/// <summary>The life line of level 2.</summary>
public sealed class BuffAlone10602 : BuffAlone1016;

/// <summary>The life line of level 3.</summary>
public sealed class BuffAlone10603 : BuffAlone1016;

/// <summary>The life line of level 4.</summary>
public sealed class BuffAlone10604 : BuffAlone1016;

/// <summary>The life line of level 5.</summary>
public sealed class BuffAlone10605 : BuffAlone1016;

/// <summary>The life line of level 6.</summary>
public sealed class BuffAlone10606 : BuffAlone1016;

/// <summary>The life line of level 7.</summary>
public sealed class BuffAlone10607 : BuffAlone1016;

/// <summary>The life line of level 8.</summary>
public sealed class BuffAlone10608 : BuffAlone1016;

/// <summary>The life line of level 9.</summary>
public sealed class BuffAlone10609 : BuffAlone1016;

/// <summary>The life line of level 10.</summary>
public sealed class BuffAlone10610 : BuffAlone1016;
