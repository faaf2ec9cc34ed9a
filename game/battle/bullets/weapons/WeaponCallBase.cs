namespace Kilnheart;

/// <summary>Throws one bullet to the spot where its owner's next summons is to appear.</summary>
public abstract class WeaponCallBase : WeaponBase
{
    protected override void OnAttack() =>
        BulletManager.OfClass<BulletCallBase>(CreateBulletOverride())?.SetEndPos(m_Entity.CallEndPos);
}

/// <summary>Generous squirrel: throws another squirrel.</summary>
public sealed class Weapon1081 : WeaponCallBase;

/// <summary>The Toadstool Queen and The Countess: throws the monsters that they call.</summary>
public sealed class Weapon4501 : WeaponCallBase;
