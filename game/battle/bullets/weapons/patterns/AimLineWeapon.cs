namespace Kilnheart;

/// <summary>Beams and sniper's shots are too quick to dodge on sight: a line shows each one's way during the wind-up.</summary>
public abstract class AimLineWeapon(float[] angles, string glowTemplate) : GlowWeapon(glowTemplate)
{
    protected const string BeamGlow = "Game/WeaponHand/WeaponHand1024Effect";
    protected const string SniperGlow = "Game/WeaponHand/WeaponHand1066Effect";

    readonly BulletRedLineCtrls lines = new();

    protected override void ShowWarning()
    {
        base.ShowWarning();
        if (!lines.IsShown)
            lines.Init(m_Entity, angles, m_Data.bThroughInsideWall);
    }

    protected override void HideWarning()
    {
        base.HideWarning();
        lines.Deinit();
    }

    protected override void OnAttack()
    {
        if (angles.Length == 1)
            base.OnAttack();
        else
            FireFan(angles);
    }
}

/// <summary>Baby dragon: a beam.</summary>
public sealed class Weapon1024() : AimLineWeapon([0], BeamGlow);

/// <summary>Unused so far: a beam.</summary>
public sealed class Weapon1025() : AimLineWeapon([0], BeamGlow);

/// <summary>Unused so far: a beam.</summary>
public sealed class Weapon1048() : AimLineWeapon([0], BeamGlow);

/// <summary>Unused so far: four beams crosswise.</summary>
public sealed class Weapon1026() : AimLineWeapon(Angles.Ring(4), BeamGlow);

/// <summary>Unused so far: three beams.</summary>
public sealed class Weapon5036() : AimLineWeapon([0, 45, 90], BeamGlow);

/// <summary>Bull: a shock wave.</summary>
public sealed class Weapon1031() : AimLineWeapon([0], BeamGlow);

/// <summary>Toy express: a shock wave.</summary>
public sealed class Weapon1042() : AimLineWeapon([0], BeamGlow);

/// <summary>The Hall Organ: three beams.</summary>
public sealed class Weapon5056() : AimLineWeapon([-30, 0, 30], BeamGlow);

/// <summary>Sir Xiphias: three shock waves.</summary>
public sealed class Weapon5096() : AimLineWeapon([-40, 0, 40], BeamGlow);

/// <summary>Unused so far: a sniper's shot.</summary>
public sealed class Weapon1066() : AimLineWeapon([0], SniperGlow);

/// <summary>Captain Whisker: three sniper's shots.</summary>
public sealed class Weapon5073() : AimLineWeapon([-45, 0, 45], SniperGlow);

/// <summary>Unused so far: four beams crosswise.</summary>
public sealed class Weapon1027() : AimLineWeapon(Angles.Ring(4), BeamGlow)
{
    protected override Node GlowParent => m_Entity.m_Body.GetBullet(0);
}

/// <summary>Captain Whisker: three sniper's shots.</summary>
public sealed class Weapon5074() : AimLineWeapon([-45, 0, 45], SniperGlow)
{
    protected override Node GlowParent => m_Entity.m_Body.GetBullet(0);
}
