using Engine.Animation;

namespace Kilnheart;

/// <summary>A bow: it bends with the wind-up and snaps with the shot.</summary>
public class Weapon1001 : WeaponBase
{
    protected override void OnInstall()
    {
        if (m_Entity.m_WeaponHand is not { } hand)
            return;
        var bow = hand.Add<ClipPlayer>(player => player.Set = "things/weapons");
        OnAttackStartStartAction += () => bow.Play("weapon1001_prev");
        OnAttackEndStartAction += () => bow.Play("weapon1001_end");
        OnAttackInterruptAction += () => bow.Play("weapon1001_reset");
    }
}

/// <summary>Branch bow: a bow.</summary>
public sealed class Weapon1010101 : Weapon1001;

/// <summary>Ram's horn: a bow.</summary>
public sealed class Weapon1010102 : Weapon1001;

/// <summary>Blossom bow: a bow.</summary>
public sealed class Weapon1010103 : Weapon1001;

/// <summary>Sunwing: a bow.</summary>
public sealed class Weapon1010104 : Weapon1001;
