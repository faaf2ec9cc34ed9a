namespace Kilnheart;

/// <summary>Cooking pot: shields that come back in each room.</summary>
public sealed class SkillAlone1038 : SkillAloneShieldCountBase
{
    protected override void OnInstall()
    {
        base.OnInstall();
        AtEveryDoor(_ => ResetShieldCount());
    }
}
