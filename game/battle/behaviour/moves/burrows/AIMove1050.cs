/*
 * Moves the actor to a random free cell on a timetable that hangs on the length of its clip.
 * OnInitBase plays the clip reversed and keeps its length as sinkSeconds, and OnMoveUpdate acts at
 * moments counted from it. With a clip of 1 second it is gone at 1, surfaces at 1.5, can be
 * touched at 1.7, fires at 2.5 and ends at 3.
 */
namespace Kilnheart;

/// <summary>Sinks, and bursts out of any cell of the room with a ring of bullets.</summary>
public sealed class AIMove1050(EntityBase entity) : AIMoveBase(entity)
{
    const float Depth = -100;
    const float ClipSpeed = 1.5f;
    const float UndergroundSeconds = .5f;
    const float UntouchableSeconds = .2f;
    const float SpinSeconds = .5f;
    const int Bullet = 5071;

    /// <summary>It takes as long to come up as to sink.</summary>
    float sinkSeconds;
    Vector3 endpos;

    float SurfaceTime => sinkSeconds + UndergroundSeconds;

    protected override void OnInitBase()
    {
        SkillReversed = true;
        BarHidden = true;
        ColliderOff = true;
        AddClipSpeed(Skill, ClipSpeed);
        UseClip(SkillEnd, "");
        sinkSeconds = PlaySkill("Spawn");
        TimeLimit = SurfaceTime + sinkSeconds + SpinSeconds;
    }

    protected override void OnMoveUpdate()
    {
        if (Reached(SurfaceTime - GroundBreak.StirSeconds))
        {
            endpos = FindFreeRoomAt(Map.RandomPosition());
            GroundBreak.Stir(m_Entity, endpos);
        }
        if (Reached(sinkSeconds))
        {
            Place(Position.AtHeight(Depth));
            BodyHidden = true;
        }
        if (Reached(SurfaceTime))
        {
            // Searched again around endpos, because the cell may have been taken since the ground
            // began to stir.
            Place(FindFreeRoomAt(endpos));
            BodyHidden = false;
            SkillReversed = false;
            UseClip(SkillEnd, "SpinAttack");
            PlaySkill();
        }
        if (Reached(SurfaceTime + UntouchableSeconds))
            ColliderOff = false;
        if (Reached(SurfaceTime + sinkSeconds))
            m_Entity.ShootRing(Bullet, m_Entity.Above(), count: 16);
    }
}
