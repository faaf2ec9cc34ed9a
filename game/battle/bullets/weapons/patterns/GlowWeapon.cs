namespace Kilnheart;

/// <summary>A glow in the owner's hand announces the shot.</summary>
public abstract class GlowWeapon(string glowTemplate = "Game/WeaponHand/WeaponHand1024Effect") : WeaponBase
{
    Node? glow;
    bool wasInstalled;

    protected virtual Node GlowParent => m_Entity.m_Body.LeftWeapon;

    protected override void OnInstall()
    {
        // Whoever gets it back after a stun doesn't attack yet.
        if (!wasInstalled)
            ShowWarning();
        wasInstalled = true;
        OnAttackStartStartAction += ShowWarning;
        OnAttackStartEndAction += HideWarning;
    }

    protected override void OnUnInstall() => HideWarning();

    protected virtual void ShowWarning()
    {
        glow ??= GameLogic.EffectGet(glowTemplate);
        glow?.Nest(GlowParent);
    }

    protected virtual void HideWarning()
    {
        GameLogic.EffectCache(ref glow);
    }
}

/// <summary>Sneezy elephant: five shots one after another.</summary>
public sealed class Weapon1039 : GlowWeapon
{
    protected override void OnAttack() => QueueBurst(5, interval: .3f, _ => CreateBulletOverride());
}

/// <summary>Sniper mosquito: a shot that its hand announces.</summary>
public sealed class Weapon1074() : GlowWeapon("Game/WeaponHand/WeaponHand1074Effect");

/// <summary>Miner mole and Candle apprentice: a shot that its hand announces.</summary>
public sealed class Weapon1086() : GlowWeapon("Game/WeaponHand/WeaponHand1074Effect");

/// <summary>Moth in furs: an elite's shot, which its hand announces.</summary>
public sealed class Weapon4004() : GlowWeapon("Game/WeaponHand/WeaponHand4004Effect");
