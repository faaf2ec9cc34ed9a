namespace Kilnheart;

/// <summary>Homesick: each attack also fires two homing bullets. Args: the bullet.</summary>
public sealed class SkillAlone1088 : SkillAloneBase
{
    protected override void OnInstall()
    {
        if (m_SkillData.Args.Length != 1)
            throw BadArgument("!= 1");
        GameLogic.zhuiZongBulletId = IntArg(0);
        GameLogic.canZhuiZong = true;
    }

    protected override void OnUninstall() => GameLogic.canZhuiZong = false;
}
