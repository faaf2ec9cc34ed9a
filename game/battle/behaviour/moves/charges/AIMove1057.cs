namespace Kilnheart;

/// <summary>A longer and faster charge that throws off a spiral of bullets.</summary>
public class AIMove1057(EntityBase entity) : AIMove1009(entity)
{
    const int Bullet = 5061;

    float angle;

    protected override float BackSeconds => .8f;
    protected override float TotalSeconds => 1.6f;
    protected override float moveRatio => 24;
    protected override (string Name, float AddedSpeed) SprintClip => ("CastSpell", .55f);

    /// <summary>It shoots for its whole time, also where a wall stops it.</summary>
    protected override bool StopsWhenHeldUp => false;

    protected virtual (float Seconds, float Degrees) BetweenShots => (.2f, 44);

    protected override void OnBackEvent() => angle = Facing;

    protected override void OnSprintUpdate()
    {
        if (!Every(BetweenShots.Seconds, since: BackSeconds))
            return;
        angle += BetweenShots.Degrees;
        m_Entity.Shoot(Bullet, m_Entity.m_Body.LeftBullet.Position, angle);
    }
}
