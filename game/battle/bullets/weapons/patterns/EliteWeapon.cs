namespace Kilnheart;

/// <summary>A common owner fires the normal volley, an elite a fan of three.</summary>
public abstract class EliteWeapon : WeaponBase
{
    protected sealed override void OnAttack()
    {
        if (m_Entity.IsElite)
            OnEliteAttack();
        else
            base.OnAttack();
    }

    protected virtual void OnEliteAttack() => FireFan(-45, 0, 45);
}

/// <summary>Unused so far: a lob, three for an elite.</summary>
public sealed class Weapon1002 : EliteWeapon;

/// <summary>Drifting jellyfish: one shot, three for an elite.</summary>
public sealed class Weapon1032 : EliteWeapon;

/// <summary>Captain parrot: one shot, three for an elite.</summary>
public sealed class Weapon1065 : EliteWeapon;

/// <summary>Moth in furs: one shot; for an elite four in a row or crosswise.</summary>
public sealed class Weapon1063 : EliteWeapon
{
    protected override void OnEliteAttack()
    {
        if (MathQel.RandomBool())
            QueueBurst(4, interval: .18f, _ => CreateBulletOverride());
        else
            FireRing(4, firstAngle: 45);
    }
}

// ---- weapons whose common pattern is their own too

/// <summary>Rude llama: two lobs; an elite's are three abreast. They stray twice as far as the row says.</summary>
public sealed class Weapon1008 : WeaponBase
{
    protected override void OnAttack() => QueueBurst(2, interval: .2f, FireRound);

    void FireRound(int round)
    {
        float stray = Angles.Within(m_Data.RandomAngle);
        if (m_Entity.IsElite)
            FireFan(stray - 45, stray, stray + 45);
        else
            CreateBulletOverride(stray);
    }
}

/// <summary>Pouch mother and Sir Cockerel: three shots in a row; for an elite perhaps four in a fan.</summary>
public sealed class Weapon1016 : WeaponBase
{
    protected override void OnAttack()
    {
        if (m_Entity.IsElite && MathQel.RandomBool())
            FireFan(-45, -15, 15, 45);
        else
            QueueBurst(3, interval: .1f, _ => CreateBulletOverride());
    }
}

/// <summary>Knight: three shots, 60 degrees apart; an elite fires them three times.</summary>
public sealed class Weapon1078 : WeaponBase
{
    protected override void OnAttack() => QueueBurst(m_Entity.IsElite ? 3 : 1, interval: .1f, _ => FireFan(-60, 0, 60));
}
