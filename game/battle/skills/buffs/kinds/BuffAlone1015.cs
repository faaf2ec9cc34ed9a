namespace Kilnheart;

/// <summary>With each tick a bolt flies at the nearest opponent. Args: the range.</summary>
public sealed class BuffAlone1015 : BuffAloneBase
{
    const int BoltBullet = 3002;

    protected override void ExcuteBuff(in BuffRule.BuffData data)
    {
        if (GameLogic.Entities.GetNearEntity(m_Entity, buff_data.Args[0], sameteam: false) is not { } target)
            return;
        float heading = Utils.getAngle(target.position - m_Entity.position);
        GameLogic
            .Release.Bullet.CreateBullet(m_Entity, BoltBullet, m_Entity.position + Vector3.UnitY, heading)
            ?.SetTarget(target);
    }
}
