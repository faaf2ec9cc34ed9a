namespace Kilnheart;

/// <summary>Throws what its owner holds: the hand is empty for a while after the shot.</summary>
/// <param name="landingCells">How many cells around the target the throw may come down.</param>
public abstract class ThrownWeapon(float emptySeconds, int landingCells) : WeaponBase
{
    protected override void OnInstall()
    {
        ParabolaSize = landingCells;
        OnAttackStartEndAction += EmptyHand;
    }

    void EmptyHand()
    {
        m_Entity.WeaponHandShow(false);
        QueueWait(emptySeconds);
        QueueShot(_ => m_Entity.WeaponHandShow(true));
    }
}

/// <summary>Yeti with a towel: a throw that lands within two cells of its target.</summary>
public sealed class Weapon1003() : ThrownWeapon(emptySeconds: 1, landingCells: 2);

/// <summary>Yeti: a throw that lands within two cells of its target.</summary>
public sealed class Weapon1057() : ThrownWeapon(emptySeconds: 1, landingCells: 2);

/// <summary>Fiery pumpkin and Young Vesuvia: a throw that lands within two cells of its target.</summary>
public sealed class Weapon1064() : ThrownWeapon(emptySeconds: 1, landingCells: 2);

/// <summary>Mother Hen: a throw that lands within two cells of its target.</summary>
public sealed class Weapon5057() : ThrownWeapon(emptySeconds: 1, landingCells: 2);

/// <summary>Unused so far: a throw that lands within one cell of its target.</summary>
public sealed class Weapon1009() : ThrownWeapon(emptySeconds: .5f, landingCells: 1);

/// <summary>Monkey with opinions: a throw that lands within one cell of its target.</summary>
public sealed class Weapon1072() : ThrownWeapon(emptySeconds: .5f, landingCells: 1);
