namespace Kilnheart;

/// <summary>A pet's attack may heal its owner. Args: chance in percent, percent of the owner's base health.</summary>
public sealed class SkillAlone1083 : SkillAloneAttackBase
{
    float ratio;
    float hppercent;
    EntityBase mParent = null!;

    protected override void OnInstall()
    {
        ExpectArgs(2);
        ratio = FloatArg(0);
        hppercent = FloatArg(1);
        mParent = OwnerOfPet();
        base.OnInstall();
    }

    protected override void OnAttack()
    {
        if (mParent.IsAlive() && GameLogic.Roll(ratio / 100f))
            mParent.m_EntityData.ExcuteAttributes("HPRecoverFixed%", (long)(hppercent * 100));
    }
}
