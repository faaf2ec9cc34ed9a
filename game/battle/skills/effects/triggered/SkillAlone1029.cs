namespace Kilnheart;

/// <summary>Piñata: a ring of shots out of each killed monster. Args: their share of the attack.</summary>
public sealed class SkillAlone1029 : SkillAloneBase
{
    const int ShardBullet = 3001;
    const int Shards = 8;

    float percent;

    protected override void OnInstall()
    {
        percent = FloatArg(0);
        m_Entity.OnKillAction += OnKillAction;
    }

    protected override void OnUninstall() => m_Entity.OnKillAction -= OnKillAction;

    void OnKillAction(EntityBase killed, Vector3 direction)
    {
        for (int i = 0; i < Shards; i++)
        {
            float heading = Utils.getAngle(direction) + 360f / Shards * i;
            var shard = ShootAlways(ShardBullet, killed.position with { Y = 1 }, heading);
            shard?.AddCantHit(killed);
            shard?.mBulletTransmit.AddAttackRatio(percent);
        }
    }
}
