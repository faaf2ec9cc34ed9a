namespace Kilnheart;

/// <summary>A kind of weapon that makes its owner's shots stronger or weaker while he holds it.</summary>
/// <param name="leavesHand">The weapon itself flies: the hand is empty during the follow-through.</param>
public abstract class HeroWeapon(int attackPercent, bool leavesHand) : WeaponBase
{
    protected override void OnInstall()
    {
        ModifyAttack(m_Entity, attackPercent);
        if (!leavesHand)
            return;
        OnAttackEndStartAction += () => m_Entity.WeaponHandShow(false);
        OnAttackEndEndAction += () => m_Entity.WeaponHandShow(true);
        OnAttackInterruptAction += () => m_Entity.WeaponHandShow(true);
    }

    protected override void OnUnInstall() => ModifyAttack(m_Entity, -attackPercent);

    internal static void ModifyAttack(EntityBase owner, int percent) =>
        owner.m_EntityData.ExcuteAttributes($"AttackModify% {MathQel.GetSymbolString(percent)} {Math.Abs(percent)}");
}
