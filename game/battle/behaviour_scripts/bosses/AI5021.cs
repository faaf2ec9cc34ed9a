namespace Kilnheart;

/// <summary>
/// The Lobster Emperor attacks in four ways, and walks up shooting in between. He seldom opens with his charge.
/// </summary>
public sealed class AI5021 : AIBossBase
{
    const int ChargeOption = 3;
    const int OpeningPasses = 2;

    readonly WeightRandomCount patterns = new(1, 4);
    int passes;

    protected override void OnInitOnce() => Add(GetActionWait(1000));

    protected override void OnInit()
    {
        int option = patterns.GetRandom();
        if (++passes <= OpeningPasses && option == ChargeOption)
            option = patterns.GetRandom();
        Add(
            option switch
            {
                0 => GetActionAttack(5049),
                1 => GetActionAttack(5047),
                2 => new AIMove1041(m_Entity),
                _ => new AIMove1042(m_Entity),
            },
            new AIMove1043(m_Entity, GameLogic.Random(1500, 2500))
        );
    }
}
