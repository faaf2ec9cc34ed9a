namespace Kilnheart;

/// <summary>A shield that is whole again in each room.</summary>
public sealed class SkillAlone1039 : SkillAloneShieldValueBase
{
    protected override void OnInstall()
    {
        base.OnInstall();
        AtEveryDoor(_ => ResetShieldHitValue());
    }
}
