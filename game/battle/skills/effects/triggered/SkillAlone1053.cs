namespace Kilnheart;

/// <summary>Time out: after a hit the actor is safe for longer. Args: seconds more.</summary>
public sealed class SkillAlone1053 : SkillAloneHittedBase
{
    float time;

    protected override void OnInstall()
    {
        time = FloatArg(0);
        Data.Modify_HittedInterval(time);
        base.OnInstall();
    }

    protected override void OnUninstall()
    {
        Data.Modify_HittedInterval(-time);
        base.OnUninstall();
    }

    protected override void OnHitted(EntityBase? source, long change) =>
        GameLogic
            .PlayEffect(ObjectPath, m_Entity.m_Body.EffectMask)
            ?.Get<AutoDespawn>()!
            .SetDespawnTime(Data.HittedInterval);
}
