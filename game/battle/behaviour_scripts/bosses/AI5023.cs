namespace Kilnheart;

/// <summary>The Hall Organ never turns, and fires one of three volleys.</summary>
public sealed class AI5023 : AIBossBase
{
    readonly WeightRandomCount patterns = new(2, 3);

    protected override void OnInit() =>
        Add(
            patterns.GetRandom() switch
            {
                0 => Paced(0, -.6f, GetActionAttack(5054, rotate: false)),
                1 => GetActionAttack(5055, rotate: false),
                _ => Paced(0, -.4f, GetActionAttack(5056, rotate: false)),
            },
            GetActionWaitRandom(1000, 2000)
        );
}
