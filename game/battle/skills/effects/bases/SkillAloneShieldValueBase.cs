namespace Kilnheart;

/// <summary>A shield that soaks up damage. Args: how much.</summary>
public abstract class SkillAloneShieldValueBase : SkillAloneBase
{
    const string Attribute = "AddShieldValue";

    long shieldvalue;

    protected override void OnInstall()
    {
        shieldvalue = LongArg(0);
        Data.ShieldOfSkills += shieldvalue;
        Data.ExcuteAttributes(Attribute, shieldvalue);
    }

    protected override void OnUninstall()
    {
        Data.ShieldOfSkills -= shieldvalue;
        Data.ExcuteAttributes(Attribute, -Math.Min(shieldvalue, Data.attribute.Shield.Value));
    }

    /// <summary>Makes the shields of all skills whole again.</summary>
    protected void ResetShieldHitValue()
    {
        // What the hero's shield soaks up is taken off the attribute itself, which would leave nothing to refill from.
        long worn = Data.ShieldOfSkills - Data.attribute.Shield.Value;
        if (worn > 0)
            Data.ExcuteAttributes(Attribute, worn);
        Data.ResetShieldHitValue();
    }
}
