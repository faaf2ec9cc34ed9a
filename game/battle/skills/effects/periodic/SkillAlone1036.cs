namespace Kilnheart;

/// <summary>Make way: a slash ahead that moves with the walking actor.</summary>
public sealed class SkillAlone1036 : SkillAloneWalkBase
{
    const int SlashBullet = 3003;

    static readonly Vector3 ahead = new(0, 1, 1);

    protected override void Fire(float heading)
    {
        if (Shoot(SlashBullet, Muzzle, heading) is not { } slash)
            return;
        slash.Node.Position = m_Entity.m_Body.Node.ToWorldPoint(ahead);
        slash.RideOn(m_Entity.m_Body.Node);
    }
}
