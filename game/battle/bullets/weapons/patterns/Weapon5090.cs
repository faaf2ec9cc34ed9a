/*
 * Adds up the distance dashed and lobs a pair of bombs each time enough has gathered.
 */
namespace Kilnheart;

/// <summary>Baron Watering-Can: a dash that lobs bombs to both sides on its way.</summary>
public sealed class Weapon5090() : WeaponSprintBase(distance: 9, delaytime: .6f)
{
    const int BombBullet = 5089;
    const float BombSpacing = 2.4f;
    const float BombRange = 10;
    const int LargestStray = 15;

    float alldis;

    protected override void OnUpdateMove(float currentdis)
    {
        alldis += currentdis;
        if (alldis < BombSpacing)
            return;
        // Keeps the overshoot, so 2.5 leaves 0.1 toward the next pair; without a target the
        // stretch is still used up.
        alldis -= BombSpacing;
        if (m_Entity.m_HatredTarget == null)
            return;
        Lob(side: 1);
        Lob(side: -1);
    }

    void Lob(int side)
    {
        // A stray of 10 gives Facing + 100 for side 1 and Facing - 100 for side -1.
        float heading = Facing + side * (90 + GameLogic.Random(-LargestStray, LargestStray));
        FireDirect(BombBullet, m_Entity.Above(), heading)?.SetPosFromTarget(BombRange);
    }
}
