namespace Kilnheart;

/// <summary>The Hat moves on, and fires one of three volleys.</summary>
public sealed class AI5017 : AIBossBase
{
    static readonly int[] attackids = [5035, 5125, 5126];

    protected override void OnInit() =>
        Add(new AIMove1029(m_Entity, 3), GetActionAttack(attackids[GameLogic.Random(0, attackids.Length)]));
}
