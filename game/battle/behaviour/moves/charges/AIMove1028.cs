/*
 * Waits until the turn is over, takes its heading from the facing, and then calls Charge in each
 * frame. Bounce changes the heading by reference and reports rebounds, whose count drives both the
 * speed and the end.
 */
namespace Kilnheart;

/// <summary>Turns to its target and charges, slower after each of three rebounds.</summary>
public sealed class AIMove1028(EntityBase entity) : AIMoveBase(entity)
{
    const int MostRebounds = 3;
    const float FirstSpeedFactor = 3;
    const float SpeedLostPerRebound = .4f;
    const float LastLegSeconds = 1;

    Vector3 heading;
    bool charging;
    int rebounds;

    /// <summary>
    /// The four legs run at factors 3, 2.6, 2.2 and 1.8.
    /// </summary>
    float SpeedFactor => FirstSpeedFactor - SpeedLostPerRebound * rebounds;

    protected override void OnInitBase()
    {
        charging = false;
        rebounds = 0;
        m_Entity.m_AttackCtrl.RotateHero(Target);
    }

    protected override void OnMoveUpdate()
    {
        if (charging)
            Charge();
        else if (m_Entity.m_AttackCtrl.RotateOver())
        {
            charging = true;
            heading = Utils.GetDirection(Facing);
            StartMoving();
            PlaySkill(AnimationCtrlBase.Hitted);
        }
    }

    void Charge()
    {
        if (Bounce(ref heading, SpeedFactor, out var way))
        {
            // Tested before counting: the third rebound only starts the last second, and a fourth
            // within it ends the move at once.
            if (rebounds == MostRebounds)
            {
                End();
                return;
            }
            if (++rebounds == MostRebounds)
                TimeLimit = Elapsed + LastLegSeconds;
        }
        UpdateMoveData(way, SpeedFactor);
        m_Entity.m_AttackCtrl.SetRotate(m_MoveData.angle);
        KeepMoving();
    }
}
