/*
 * Two things run side by side: the queue, where OnInit draws a series of spirals or rings, and a
 * repeating thunder timer set up in OnInitOnce. A volley calls ChangeColour first, which swaps the
 * aura and the textures. The aura is shared state: it is replaced at each volley and removed in
 * OnAIDeInit.
 */
namespace Kilnheart;

/// <summary>
/// The Grand Candelabrum turns blue for spirals and red for rings, by turns, while thunder strikes around it.
/// </summary>
public sealed class AI5041 : AIBossBase
{
    const string Blue = "3097_blue";
    const string Red = "3097_red";
    const int SpiralBullet = 1079;
    const int SpiralShots = 10;
    const float SpiralShotSeconds = .1f;
    const int RingBullet = 1080;
    const int RingShots = 11;
    const int ThunderBullet = 5114;
    const float ThunderSeconds = 3;

    readonly WeightRandomCount patterns = new(1, 2);
    Entity3097BaseCtrl? ground;
    Node? aura;

    Vector3 Muzzle => m_Entity.m_Body.LeftBullet.Position;

    protected override void OnInitOnce()
    {
        // Fetched before ChangeColour, which skips a null ground and would leave it without the
        // blue texture until a later volley.
        ground = BattleResourceCreator.Instance.Get3097Base(m_Entity.m_Body.ZeroMask);
        ChangeColour(Blue);
        Every(ThunderSeconds, () => CallThunder(ThunderBullet, strikes: 8, secondsApart: .1f));
    }

    protected override void OnInit() =>
        Add(
            GetActionWait(100),
            patterns.GetRandom() == 0 ? Series(Spiral, 3, 1000) : Series(Ring, 4, 600),
            GetActionWait(500)
        );

    protected override void OnAIDeInit() => RemoveAura();

    /// <summary>
    /// The first volley has no gap before it: Series(Spiral, 3, 1000) starts volleys at about 0,
    /// 1000 and 2000 ms.
    /// </summary>
    ActionSequence Series(Action volley, int count, int gapMs) =>
        Sequence(GetActionWaitShot(0, volley), Times(count - 1, () => GetActionWaitShot(gapMs, volley)));

    void Spiral()
    {
        ChangeColour(Blue);
        float first = GameLogic.Random(0f, 360f);
        var shots = mSeqPool.Get();
        for (int i = 0; i < SpiralShots; i++)
        {
            // Ten shots lie 36 degrees apart; heading is declared inside the loop, so each lambda
            // keeps its own value.
            float heading = first + i * 360f / SpiralShots;
            shots
                .Call(() => m_Entity.Shoot(SpiralBullet, Muzzle + Utils.GetDirection(heading) / 2, heading))
                .Wait(SpiralShotSeconds);
        }
    }

    void Ring()
    {
        ChangeColour(Red);
        m_Entity.ShootRing(RingBullet, Muzzle, RingShots, GameLogic.Random(0f, 360f));
    }

    void ChangeColour(string colour)
    {
        RemoveAura();
        aura = GameLogic.PlayEffect("Effect/Monster/" + colour, m_Entity.m_Body.Body);
        ground?.SetTexture(colour);
        m_Entity.m_Body.SetTexture(colour);
    }

    void RemoveAura()
    {
        GameLogic.EffectCache(ref aura);
    }
}
