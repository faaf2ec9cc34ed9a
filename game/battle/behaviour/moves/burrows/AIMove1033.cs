namespace Kilnheart;

/// <summary>
/// Vanishes, and reappears range cells from the hero, or without move2target anywhere. It is skipped while the hero is
/// nearer than maxdis.
/// </summary>
public sealed class AIMove1033(EntityBase entity, float maxdis, int range, bool move2target) : AIMoveBase(entity)
{
    const int PuffEffect = 3100018;

    // Moments of the run, in seconds.
    const float PuffTime = .5f;
    const float VanishTime = .9f;
    const float ReappearTime = 1.9f;
    const float WarningTime = ReappearTime - MapCreator.SpawnWarningSeconds;
    const float EndTime = 2.5f;

    Vector3 endpos;

    protected override void OnInitBase()
    {
        if (Hero is { } hero && DistanceTo(hero.position) < maxdis)
        {
            End();
            return;
        }
        TimeLimit = EndTime;
        PlaySkill("MoveMiss");
    }

    protected override void OnMoveUpdate()
    {
        if (Reached(PuffTime))
            m_Entity.PlayEffect(PuffEffect);
        if (Reached(VanishTime))
            Vanish(true);
        if (Reached(WarningTime))
        {
            endpos = FindFreeRoomAt(move2target && Hero is { } hero ? SpotOnRing(hero, range) : Map.RandomPosition());
            GameLogic.PlayEffect(MapCreator.SpawnWarningEffect, endpos);
        }
        if (!Reached(ReappearTime))
            return;
        Place(FindFreeRoomAt(endpos));
        Vanish(false);
        PlaySkill("MoveShow");
        m_Entity.PlayEffect(PuffEffect);
    }

    void Vanish(bool gone)
    {
        BodyHidden = gone;
        BarHidden = gone;
        ColliderOff = gone;
    }
}
