namespace Kilnheart;

/// <summary>A tower that fires along an announced cross, straight or slanted, and lets out three helpers every ten seconds.</summary>
public sealed class AI5042() : AITowerCallBase(callid: 3107, callcount: 3)
{
    const int CrossBullet = 1102;
    const int WaveMs = 10000;
    const float RestSeconds = 2;
    const float WarningSeconds = .6f;

    static readonly int[] callids = [3107, 3109, 3111];
    static readonly float[] straight = [0, 90, 180, 270];
    static readonly float[] slanted = [40, 140, 220, 320];

    readonly List<BulletRedLineCtrl> mLines = [];
    Tween? sweep;
    float[] angles = straight;

    protected override void OnInitOnce() =>
        sweep = Tweens.Sequence().Wait(RestSeconds).Call(showlines).Wait(WarningSeconds).Call(CreateBullets).Repeat();

    protected override void OnInit() => Add(GetActionDelegate(StartWave), GetActionWait(WaveMs));

    protected override int SummonOf(int index) => callids[index];

    protected override void OnAIDeInit()
    {
        base.OnAIDeInit();
        sweep?.Kill();
        ClearLines();
    }

    void showlines()
    {
        angles = GameLogic.Roll(.5f) ? straight : slanted;
        foreach (float angle in angles)
        {
            var line = GameLogic.EffectGet("Game/Bullet/Bullet1102_RedLine")!.Get<BulletRedLineCtrl>()!;
            line.Node.Position = m_Entity.m_Body.LeftBullet.Position;
            line.Node.Rotation = BulletBase.Yaw(angle);
            line.UpdateLine(throughinsidewall: false, width: .5f);
            line.PlayLineWidth();
            mLines.Add(line);
        }
    }

    void CreateBullets()
    {
        ClearLines();
        foreach (float angle in angles)
            m_Entity.Shoot(CrossBullet, m_Entity.m_Body.LeftBullet.Position, angle);
    }

    void ClearLines()
    {
        foreach (var line in mLines)
            if (line.Exists())
                GameLogic.EffectCache(line.Node);
        mLines.Clear();
    }
}
