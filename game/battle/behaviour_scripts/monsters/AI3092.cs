namespace Kilnheart;

/// <summary>The well-read book flutters about, and now and then shoots; an elite twice.</summary>
public sealed class AI3092 : AIScript
{
    protected override void OnInit()
    {
        var attack = IsElite ? Times(2, () => GetActionAttackWait(WeaponID, 400)) : GetActionAttackWait(WeaponID, 1000);
        Add(
            OneOf(
                (10, Sequence(new AIMove1052(m_Entity, 3), GetActionWaitRandom(600, 1200))),
                (10, Sequence(attack, new AIMove1052(m_Entity, 2), GetActionWait(400)))
            )
        );
    }
}
