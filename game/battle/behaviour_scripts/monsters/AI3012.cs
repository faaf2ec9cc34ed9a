namespace Kilnheart;

/// <summary>The all-ears bat flutters about, and fires three shots in a row. An elite vanishes after them.</summary>
public sealed class AI3012 : AIScript
{
    protected override void OnInit()
    {
        var volley = Sequence(Times(3, () => GetActionAttackWait(WeaponID, 200)), GetActionWaitRandom(1200, 1800));
        if (IsElite)
            Add(volley, new AIMove1033(m_Entity, maxdis: 0, range: 0, move2target: false));
        else
            Add(OneOf((10, Flutter()), (10, Sequence(volley, Flutter(), Flutter()))));
    }

    ActionSequence Flutter() => Sequence(new AIMove1052(m_Entity, 3), GetActionWait(800));
}
