namespace Kilnheart;

/// <summary>A pet's attack may call a meteor down. Args: the bullet, chance in percent, hit ratio.</summary>
public sealed class SkillAlone1070 : SkillAloneBase
{
    protected override void OnInstall() =>
        Data.AddAttackMeteorite(new AttackCallData(IntArg(0), hitratio: FloatArg(2), weight: IntArg(1)));
}
