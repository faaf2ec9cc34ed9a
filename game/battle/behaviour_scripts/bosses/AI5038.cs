/*
 * Queues one attack and a pause per OnInit. Both thunder attacks pass through Conjure, which plays
 * the skill animation and waits a second before the strikes. The column attack draws its columns
 * while the step is being built and then walks the rows, one delegate and one wait each.
 */
namespace Kilnheart;

/// <summary>
/// The Thunder Drummer sends thunder down seven columns of the room or onto four spots, or fires a volley.
/// </summary>
public sealed class AI5038 : AIBossBase
{
    const int ColumnBullet = 1083;
    const int SpotBullet = 5106;
    const int Columns = 7;
    const int RowMs = 80;

    readonly WeightRandomCount patterns = new(2, 3);

    protected override void OnInit() =>
        Add(
            patterns.GetRandom() switch
            {
                0 => Conjure(StrikeColumns()),
                1 => GetActionAttack(5105, rotate: false),
                _ => Conjure(GetActionDelegate(() => CallThunder(SpotBullet, strikes: 4, secondsApart: .15f))),
            },
            GetActionWaitRandom(500, 1200)
        );

    ActionSequence Conjure(ActionBase thunder) => Sequence(Play(AnimationCtrlBase.Skill), GetActionWait(1000), thunder);

    ActionSequence StrikeColumns()
    {
        var map = GameLogic.Map;
        // Drawn once and captured by Strike, so every row hits the same columns; Math.Min asks a
        // room 5 wide for 5 numbers, not 7.
        int[] columns = GameLogic.RandomIntArray(Math.Min(Columns, map.width), 0, map.width);
        return Sequence([
            .. Enumerable
                .Range(0, map.height)
                .SelectMany<int, ActionBase>(row => [GetActionDelegate(() => Strike(row)), GetActionWait(RowMs)]),
        ]);

        void Strike(int row)
        {
            foreach (int column in columns)
                m_Entity.Shoot(ColumnBullet, map.GetWorldPosition(column, row), 0);
        }
    }
}
