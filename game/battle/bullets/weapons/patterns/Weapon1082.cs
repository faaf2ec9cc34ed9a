/*
 * Lifts the owner along a height curve as the dash progresses, with one sound at take-off.
 */
namespace Kilnheart;

/// <summary>Lid and pot: a dash that is a leap.</summary>
public sealed class Weapon1082() : WeaponSprintBase(updatetime: .2f)
{
    const int LeapSoundId = 5100004;
    const int HeightCurveId = 100025;
    const float LeapHeight = 3;

    bool airborne;

    protected override float DashLength => m_Entity.IsElite ? 5 : 4;

    protected override void OnUpdateMove(float currentdis)
    {
        if (!airborne)
            GameLogic.Sound?.PlayBattleSpecial(LeapSoundId, m_Entity.position);
        // The step that reaches Progress 1 clears this, so Disarm then leaves the height alone.
        airborne = Progress < 1;
        m_Entity.SetPosition(m_Entity.position.AtHeight(LeapHeight * Ballistics.Curve(HeightCurveId).At(Progress)));
    }

    protected override void Disarm()
    {
        base.Disarm();
        // A dash cut off in mid-leap would otherwise leave its owner at the last curve height.
        if (airborne && m_Entity.Exists())
            m_Entity.SetPosition(m_Entity.position.AtHeight(0));
        airborne = false;
    }
}
