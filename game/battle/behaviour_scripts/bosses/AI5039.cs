/*
 * The rain works in two steps that share spots: MarkSpots picks the places and shows a circle on
 * each, and Rain fires at them after 500 ms. The lists spots and marks are filled and cleared
 * together. OnAIDeInit hands the remaining circles to EffectCache.
 */
namespace Kilnheart;

/// <summary>The Salt Cellar lets shots rain onto thirty marked spots, or fires one of two volleys.</summary>
public sealed class AI5039 : AIBossBase
{
    const int RainBullet = 5109;
    const int Spots = 30;
    const float RainHeight = 20;

    readonly WeightRandomCount patterns = new(2, 3);
    readonly List<Vector3> spots = [];
    readonly List<Node> marks = [];

    protected override void OnInit() =>
        Add(
            patterns.GetRandom() switch
            {
                0 => Sequence(GetActionDelegate(MarkSpots), GetActionWaitDelegate(500, Rain)),
                1 => Paced(0, -.6f, GetActionAttack(5108, rotate: false)),
                _ => GetActionAttack(5110, rotate: false),
            },
            GetActionWaitRandom(500, 1200)
        );

    protected override void OnAIDeInit() => RemoveMarks();

    void MarkSpots()
    {
        // Empties the last round first; otherwise a second round would leave 60 spots, and Rain
        // would hit the old ones too.
        RemoveMarks();
        for (int i = 0; i < Spots; i++)
        {
            var spot = GameLogic.Map.RandomPosition();
            var mark = GameLogic.EffectGet("Game/PrevEffect/prev_circle")!;
            mark.Position = spot;
            spots.Add(spot);
            marks.Add(mark);
        }
    }

    void Rain()
    {
        // Each bullet starts at height 20 over its own spot and is aimed down at it.
        foreach (var spot in spots)
            GameLogic.Release.Bullet.CreateSlopeBullet(m_Entity, RainBullet, spot.AtHeight(RainHeight), spot);
    }

    void RemoveMarks()
    {
        marks.ForEach(GameLogic.EffectCache);
        marks.Clear();
        spots.Clear();
    }
}
