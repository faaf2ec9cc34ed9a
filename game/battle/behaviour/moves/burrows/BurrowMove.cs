namespace Kilnheart;

/// <summary>
/// The actor sinks into the ground, is out of reach for a moment, and comes up somewhere else, where the ground stirs before.
/// </summary>
public abstract class BurrowMove(EntityBase entity, float settleSeconds) : AIMoveBase(entity)
{
    const float Depth = -5;
    const float UndergroundSeconds = 1.5f;
    const float RiseSeconds = .3f;

    /// <summary>So long before the sinking clip ends, the ground closes and the actor is gone.</summary>
    const float CloseLeadSeconds = .2f;
    const float GoneLeadSeconds = .1f;

    float sinkSeconds;
    bool groundClosed;
    Vector3 endpos;

    /// <summary>The moment of the run at which it comes up.</summary>
    float SurfaceTime => sinkSeconds - GoneLeadSeconds + UndergroundSeconds;

    /// <summary>Where it will come up. Asked when the ground begins to stir there.</summary>
    protected abstract Vector3 Destination();

    protected virtual void OnDown() { }

    protected virtual void OnSurface() { }

    protected virtual void OnRisen() { }

    protected virtual void ShowGround(bool show) =>
        ((m_Entity as EntityCallBase)?.m_AIBase as AIGroundBase)?.GroundShow(show);

    protected override void OnInitBase()
    {
        SkillReversed = true;
        BarHidden = true;
        sinkSeconds = Math.Max(CloseLeadSeconds, PlaySkill(""));
        TimeLimit = SurfaceTime + RiseSeconds + settleSeconds;
    }

    protected override void OnMoveUpdate()
    {
        if (Reached(sinkSeconds - CloseLeadSeconds))
        {
            groundClosed = true;
            ShowGround(false);
            OnDown();
        }
        if (Reached(sinkSeconds - GoneLeadSeconds))
        {
            ColliderOff = true;
            BodyHidden = true;
            Place(Position.AtHeight(Depth));
        }
        if (Reached(SurfaceTime - GroundBreak.StirSeconds))
        {
            endpos = FindFreeRoomAt(Destination());
            GroundBreak.Stir(m_Entity, endpos);
        }
        if (Reached(SurfaceTime))
            Surface();
        if (Reached(SurfaceTime + RiseSeconds))
            OnRisen();
    }

    protected override void OnMoveEnd() => OpenGround();

    void Surface()
    {
        Place(FindFreeRoomAt(endpos));
        OpenGround();
        SkillReversed = false;
        BarHidden = false;
        BodyHidden = false;
        PlaySkill();
        OnSurface();
    }

    void OpenGround()
    {
        if (groundClosed)
            ShowGround(true);
        groundClosed = false;
    }
}
