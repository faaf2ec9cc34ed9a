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

    // Neither a burn nor what a shield takes makes it safe, which shows only once the hit is through.
    protected override void OnHitted(EntityBase? source, long change) => After(0, ShowSafety);

    void ShowSafety()
    {
        float left = Data.HittedInterval - Clock.Since(m_Entity.HittedLastTime);
        if (left > 0)
            GameLogic.PlayEffect(ObjectPath, m_Entity.m_Body.EffectMask)?.Get<AutoDespawn>()!.SetDespawnTime(left);
    }
}
