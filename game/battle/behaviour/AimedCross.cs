namespace Kilnheart;

/// <summary>Four shots along a cross, straight or slanted, which warning lines show beforehand.</summary>
public sealed class AimedCross
{
    const float LineWidth = .5f;

    static readonly float[] straight = [0, 90, 180, 270];
    static readonly float[] slanted = [40, 140, 220, 320];

    readonly List<Node> lines = [];
    float[] headings = straight;

    public void Aim(EntityBase actor)
    {
        headings = MathQel.RandomBool() ? straight : slanted;
        foreach (float heading in headings)
        {
            if (GameLogic.PlayEffect("Game/Bullet/Bullet1102_RedLine", actor.Node) is not { } node)
                return;
            lines.Add(node);
            node.Position = actor.m_Body.LeftBullet.Position;
            node.Rotation = Ballistics.Yaw(heading);
            var line = node.Get<BulletRedLineCtrl>()!;
            line.UpdateLine(throughinsidewall: false, LineWidth);
            line.PlayLineWidth();
        }
    }

    public void Fire(EntityBase actor, int bulletId)
    {
        RemoveLines();
        foreach (float heading in headings)
            actor.Shoot(bulletId, actor.m_Body.LeftBullet.Position, heading);
    }

    public void RemoveLines()
    {
        lines.ForEach(GameLogic.EffectCache);
        lines.Clear();
    }
}
