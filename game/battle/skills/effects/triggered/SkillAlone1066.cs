namespace Kilnheart;

/// <summary>Whoever hits the actor gets a debuff without a sender. Args: the debuff.</summary>
public sealed class SkillAlone1066 : SkillAloneHittedBase
{
    int debuffid;

    protected override void OnInstall()
    {
        debuffid = IntArg(0);
        base.OnInstall();
    }

    protected override void OnHitted(EntityBase? source, long change)
    {
        if (source.IsAlive())
            GameLogic.SendBuff(source, null, debuffid);
    }
}
