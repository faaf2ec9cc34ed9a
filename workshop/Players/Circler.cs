using System.Numerics;
using Kilnheart;
using Qel.Util;

namespace Workshop;

/// <summary>Has the hero run circles around a place at his own speed. Where he gets no farther he turns back.</summary>
/// <param name="side">1 has the place on his right, and -1 on his left.</param>
public sealed class Circler(float distance, int side)
{
    const float DegreesPerUnitOffCircle = 45;
    const float HeldUpStep = .02f;
    const int PatienceFrames = 10;

    int side = side;
    int framesHeldUp;
    Vector3 last;

    /// <summary>One frame of the run.</summary>
    public void Run(EntityHero hero, Vector3 centre)
    {
        framesHeldUp = Ballistics.GroundDistance(hero.position, last) < HeldUpStep ? framesHeldUp + 1 : 0;
        last = hero.position;
        if (framesHeldUp > PatienceFrames)
        {
            side = -side;
            framesHeldUp = 0;
        }
        float offCircle = Ballistics.GroundDistance(hero.position, centre) - distance;
        float inward = Math.Clamp(offCircle * DegreesPerUnitOffCircle, -90, 90);
        var stick = JoyData.Move;
        stick.UpdateDirectionByAngle(Utils.getAngle(hero.position - centre) + side * (90 + inward));
        hero.m_MoveCtrl.OnMoving(stick);
    }
}
