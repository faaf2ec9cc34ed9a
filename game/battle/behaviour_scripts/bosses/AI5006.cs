namespace Kilnheart;

/// <summary>Admiral Walrus fires up to three aimed volleys, then runs or jumps to another place.</summary>
public sealed class AI5006 : AIBossBase
{
    protected override void OnInit() =>
        Add(
            Times(
                GameLogic.Random(1, 4),
                () => Sequence(GetActionAttackSpecial(GameLogic.Random(5012, 5015)), GetActionWait(100))
            ),
            OneOf((10, new AIMove1023(m_Entity, 3)), (10, new AIMove1024(m_Entity, 4)))
        );
}
