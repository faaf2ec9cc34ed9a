using Engine.Physics;

namespace Kilnheart;

/// <summary>Slides some way in a random direction, by preference one that has room, and stops short of walls.</summary>
public sealed class AIMove1004(EntityBase entity) : AIMoveBase(entity)
{
    const float ShortestSlide = 5;
    const float LongestSlide = 7;
    const float LeastRoom = 2;
    const int MostPicks = 6;

    /// <summary>The look ahead starts this far behind the actor, and is this much thinner.</summary>
    const float BackOff = .1f;

    Vector3 heading;
    float distanceLeft;

    protected override void OnInitBase()
    {
        PlaySkill();
        distanceLeft = 0;
        for (int pick = 0; pick < MostPicks && distanceLeft < LeastRoom; pick++)
            Pick();
        m_Entity.m_AttackCtrl.RotateHero(Utils.getAngle(heading));
    }

    protected override void OnMoveUpdate()
    {
        // The crouch is over sooner than the way.
        if (m_Entity.mAniCtrlBase.IsCurrentState(AnimationCtrlBase.Idle))
            m_Entity.m_AniCtrl.SendEvent(Run);
        float step = Math.Min(distanceLeft, m_Entity.m_EntityData.GetSpeed() * Updater.delta);
        distanceLeft -= step;
        m_Entity.SetPositionBy(heading * step);
        if (step > 0 && distanceLeft > 0)
            return;
        m_Entity.m_AniCtrl.SendEvent(AnimationCtrlBase.Idle);
        End();
    }

    void Pick()
    {
        heading = Utils.GetDirection(GameLogic.Random(0f, 360f));
        distanceLeft = GameLogic.Random(ShortestSlide, LongestSlide);
        var body = Form.Ball(Position - heading * BackOff, m_Entity.GetCollidersSize() - BackOff);
        if (Space.Cast(body, heading, distanceLeft + BackOff, LayerManager.MapAllInt, out var wall))
            distanceLeft = Math.Max(0, wall.Distance - 2 * BackOff);
    }
}
