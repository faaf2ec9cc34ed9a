namespace Kilnheart;

/// <summary>The Maharani strolls up to twice, then fires one of two volleys.</summary>
public sealed class AI5022 : AIBossBase
{
    protected override void OnInit() =>
        Add(
            Times(GameLogic.Random(0, 3), () => new AIMove1002(m_Entity, GameLogic.Random(500, 1000))),
            GameLogic.Roll(.5f) ? GetActionAttack(5050) : Paced(0, -.6f, GetActionAttack(5052))
        );
}
