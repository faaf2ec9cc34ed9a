namespace Kilnheart;

/// <summary>The plain attack: it presses at once. Without a target it does nothing.</summary>
public class EntityAttack : EntityAttackBase
{
    protected override void OnInit()
    {
        if (m_Entity.m_HatredTarget == null)
            return;
        m_Entity.ChangeWeapon(AttackID);
        if (bRotate)
            UpdateAttackAngle();
        PressAndRelease();
    }
}

// Scripts ask for these weapons as special attacks, but they need no more than the plain one.

/// <summary>The rook's volley.</summary>
public sealed class EntityAttack1023 : EntityAttack;

/// <summary>The smallest doll's volley.</summary>
public class EntityAttack1040 : EntityAttack;

/// <summary>The volley of the larger dolls.</summary>
public sealed class EntityAttack5038 : EntityAttack1040;
