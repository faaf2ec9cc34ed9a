namespace Kilnheart;

/// <summary>A turret that shows four lines, straight or slanting, and then fires along them.</summary>
public sealed class AI3041 : AIScript
{
    const float LineWidth = .5f;

    static readonly float[] straight = [0, 90, 180, 270];
    static readonly float[] slanting = [40, 140, 220, 320];

    readonly List<Node> mLines = [];
    float[] headings = straight;

    Vector3 Muzzle => m_Entity.m_Body.LeftBullet.Position;

    protected override void OnInit() =>
        Add(
            GetActionWait(2000),
            GetActionDelegate(Aim),
            GetActionWait(1000),
            GetActionDelegate(Fire),
            GetActionWait(2000)
        );

    protected override void OnAIDeInit() => RemoveLines();

    void Aim()
    {
        headings = MathQel.RandomBool() ? straight : slanting;
        foreach (float heading in headings)
        {
            if (GameLogic.PlayEffect("Game/Bullet/Bullet1102_RedLine", m_Entity.Node) is not { } node)
                return;
            mLines.Add(node);
            node.Position = Muzzle;
            node.Rotation = BulletBase.Yaw(heading);
            var line = node.Get<BulletRedLineCtrl>()!;
            line.UpdateLine(throughinsidewall: false, LineWidth);
            line.PlayLineWidth();
        }
    }

    void Fire()
    {
        RemoveLines();
        foreach (float heading in headings)
            m_Entity.Shoot(WeaponID, Muzzle, heading);
    }

    void RemoveLines()
    {
        foreach (var line in mLines)
            GameLogic.EffectCache(line);
        mLines.Clear();
    }
}
