namespace Kilnheart;

/// <summary>Turns blue for spirals and red for rings, by turns, while thunder strikes around it.</summary>
public sealed class AI5041 : AIBossBase
{
    const string Blue = "3097_blue";
    const string Red = "3097_red";
    const int SpiralBullet = 1079;
    const int SpiralShots = 10;
    const float SpiralShotSeconds = .1f;
    const int RingBullet = 1080;
    const int red_count = 11;
    const int ThunderBullet = 5114;
    const float ThunderSeconds = 3;

    readonly WeightRandomCount mWeightRandom = new(1, 2);
    ThunderContinueMgr.ThunderContinueReceive? receive;
    Entity3097BaseCtrl? mBaseCtrl;
    Node? effect_color;

    Vector3 Muzzle => m_Entity.m_Body.LeftBullet.Position;

    protected override void OnInitOnce()
    {
        mBaseCtrl = BattleResourceCreator.Instance.Get3097Base(m_Entity.m_Body.ZeroMask);
        change_color(Blue);
        Every(ThunderSeconds, CallThunder);
    }

    protected override void OnInit() =>
        Add(
            GetActionWait(100),
            mWeightRandom.GetRandom() == 0 ? Series(Spiral, 3, 1000) : Series(Ring, 4, 600),
            GetActionWait(500)
        );

    protected override void OnAIDeInit()
    {
        receive?.Deinit();
        RemoveAura();
    }

    static ActionSequence Series(Action volley, int count, int gapMs) =>
        Sequence(GetActionDelegate(volley), Times(count - 1, () => GetActionWaitDelegate(gapMs, volley)));

    void Spiral()
    {
        change_color(Blue);
        float first = GameLogic.Random(0f, 360f);
        var shots = mSeqPool.Get();
        for (int i = 0; i < SpiralShots; i++)
        {
            float heading = first + i * 360f / SpiralShots;
            shots
                .Call(() => m_Entity.Shoot(SpiralBullet, Muzzle + Utils.GetDirection(heading) / 2, heading))
                .Wait(SpiralShotSeconds);
        }
    }

    void Ring()
    {
        change_color(Red);
        m_Entity.ShootRing(RingBullet, Muzzle, red_count, GameLogic.Random(0f, 360f));
    }

    void CallThunder()
    {
        receive?.Deinit();
        receive = ThunderContinueMgr.GetThunderContinue(
            new()
            {
                entity = m_Entity,
                bulletid = ThunderBullet,
                count = 8,
                delay = .1f,
            }
        );
    }

    void change_color(string colour)
    {
        RemoveAura();
        effect_color = GameLogic.PlayEffect("Effect/Monster/" + colour, m_Entity.m_Body.Body);
        mBaseCtrl?.SetTexture(colour);
        m_Entity.m_Body.SetTexture(colour);
    }

    void RemoveAura()
    {
        if (effect_color.Exists())
            GameLogic.EffectCache(effect_color);
        effect_color = null;
    }
}
