namespace Kilnheart;

/// <summary>Throws one bullet to the spot where its owner's next summons is to appear.</summary>
public abstract class WeaponCallBase : WeaponBase
{
    protected override void OnAttack() =>
        BulletManager.OfClass<BulletCallBase>(CreateBulletOverride())?.SetEndPos(m_Entity.CallEndPos);
}

public sealed class Weapon1081 : WeaponCallBase;

public sealed class Weapon4501 : WeaponCallBase;
