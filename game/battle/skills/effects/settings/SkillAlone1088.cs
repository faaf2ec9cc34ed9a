namespace Kilnheart;

/// <summary>Homesick: each attack also fires two homing bullets. Args: the bullet, hit ratio.</summary>
public sealed class SkillAlone1088 : SkillAloneBase
{
    protected override void OnInstall()
    {
        ExpectArgs(2);
        GameLogic.zhuiZongBulletId = IntArg(0);
        GameLogic.HomingPairShare = FloatArg(1);
        GameLogic.canZhuiZong = true;
    }

    protected override void OnUninstall() => GameLogic.canZhuiZong = false;
}
