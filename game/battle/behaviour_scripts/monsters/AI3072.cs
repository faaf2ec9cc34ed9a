/*
 * Builds one of two lists that act only when there is a target. The elite's list calls TurnOn just
 * before an attack that does not rotate, so the field angle, and not the hero, sets the direction.
 */
namespace Kilnheart;

/// <summary>The popping corn stands and shoots. An elite's volleys go round like the hand of a clock.</summary>
public sealed class AI3072 : AIScript
{
    const float TurnDegrees = 30;

    float angle;

    protected override void OnInit() =>
        Add(
            IsElite
                ? WhenTarget(
                    GetActionWaitRandom(200, 400),
                    GetActionWaitRandom(100, 300),
                    GetActionDelegate(TurnOn),
                    GetActionAttack(WeaponID, rotate: false),
                    GetActionWaitRandom(100, 200)
                )
                : WhenTarget(
                    GetActionWaitRandom(300, 600),
                    GetActionWaitRandom(300, 600),
                    GetActionAttackWait(WeaponID, 100, 500)
                )
        );

    /// <summary>
    /// Turns first and steps afterwards: the volleys go at 0, 30 and so on to 330, then 0 again.
    /// </summary>
    void TurnOn()
    {
        m_Entity.m_AttackCtrl.SetRotate(angle);
        angle = (angle + TurnDegrees) % 360;
    }
}
