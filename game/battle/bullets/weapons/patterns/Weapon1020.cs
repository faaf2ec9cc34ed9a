namespace Kilnheart;

/// <summary>
/// A boomerang: it pierces at full damage, the hand is empty until it is back, and the first attack lasts until then.
/// </summary>
public class Weapon1020 : WeaponBase
{
    protected override void OnInstall()
    {
        SetDizzyCantRemove();
        bAttackEndActionEnd = false;
    }

    protected override void OnAttack() => Throw(0);

    protected void Throw(float angle, bool pierces = true)
    {
        if (CreateBulletOverride(angle) is not { } bullet)
        {
            // Nothing will come back, so nothing is waited for.
            Catch();
            return;
        }
        m_Entity.WeaponHandShow(false);
        bullet.OnBulletCache = Catch;
        if (!pierces)
            return;
        bullet.mBulletTransmit.mThroughEnemy = 1;
        bullet.mBulletTransmit.mThroughRatio = 1;
    }

    void Catch()
    {
        if (!bInit)
            return;
        m_Entity.WeaponHandShow(true);
        bAttackEndActionEnd = true;
    }
}

/// <summary>Gargoyle off duty: a boomerang.</summary>
public sealed class Weapon1043 : Weapon1020;

/// <summary>Spoon thief and Armoury owl: a boomerang.</summary>
public sealed class Weapon1104 : Weapon1020;

/// <summary>Daytime owl and Gargoyle off duty: three boomerangs, at once or in a row.</summary>
public sealed class Weapon1096 : Weapon1020
{
    protected override void OnAttack()
    {
        if (MathQel.RandomBool())
            foreach (float angle in (ReadOnlySpan<float>)[-45, 0, 45])
                Throw(angle);
        else
            QueueBurst(3, interval: .15f, _ => Throw(0));
    }
}

/// <summary>The Butcher: three boomerangs that end on whom they hit.</summary>
public sealed class Weapon5016 : Weapon1020
{
    protected override void OnAttack()
    {
        foreach (float angle in (ReadOnlySpan<float>)[60, 0, -60])
            Throw(angle, pierces: false);
    }
}

/// <summary>The Butcher: a boomerang that rebounds before it turns back.</summary>
public sealed class Weapon5017 : Weapon1020
{
    protected override void OnInstall()
    {
        base.OnInstall();
        m_Entity.AddSkill(Weapon1013.ReboundSkillId);
    }

    protected override void OnUnInstall() => m_Entity.RemoveSkill(Weapon1013.ReboundSkillId);
}
