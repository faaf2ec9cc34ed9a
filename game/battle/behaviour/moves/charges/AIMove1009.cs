namespace Kilnheart;

/// <summary>
/// Steps back, and then sprints at about where its target stood, or until something holds it up. The next time it sprints
/// along the way round that.
/// </summary>
public class AIMove1009(EntityBase entity) : AIMoveBase(entity)
{
    const float AimScatter = 2;
    const float BackStepClipSpeed = -.5f;

    protected Vector3 heading;

    /// <summary>The back-step is over.</summary>
    bool sprinting;

    /// <summary>Seconds of the back-step, and of the whole move.</summary>
    protected virtual float BackSeconds => .5f;
    protected virtual float TotalSeconds => 1.2f;
    protected virtual float BackSpeedFactor => 1;

    /// <summary>The factor on the actor's speed during the sprint.</summary>
    protected virtual float moveRatio => 14;
    protected virtual (string Name, float AddedSpeed) SprintClip => (Run, .5f);
    protected virtual bool StopsWhenHeldUp => true;

    protected override void OnInitBase()
    {
        sprinting = false;
        if (Target is { } target)
            heading = Aim(target);
    }

    protected override void OnMoveUpdate()
    {
        if (Target == null)
            End();
        else
            Charge();
    }

    protected virtual Vector3 Aim(EntityBase target)
    {
        var point = Obstacles.FindNextPoint(target.position);
        return HeadingToOrAny(point == target.position ? point + Ballistics.Scatter(AimScatter) : point);
    }

    /// <summary>Once, when the back-step is over and the sprint begins.</summary>
    protected virtual void OnBackEvent() { }

    protected virtual void OnSprintUpdate() { }

    /// <summary>One frame of the back-step or the sprint.</summary>
    protected void Charge()
    {
        if (HasPassed(TotalSeconds) || sprinting && StopsWhenHeldUp && IsHeldUp)
        {
            End();
            return;
        }
        if (!IsMoving && !sprinting)
            StartBackStep();
        if (!sprinting && HasPassed(BackSeconds))
            StartSprint();
        KeepMoving();
        if (sprinting)
            OnSprintUpdate();
    }

    void StartBackStep()
    {
        UpdateMoveData(heading);
        m_MoveData._moveDirection = -heading * BackSpeedFactor;
        UseClip(Run, Skill);
        AddClipSpeed(Run, BackStepClipSpeed);
        StartMoving();
        m_Entity.m_Body.ShowWindUp(BackSeconds);
    }

    void StartSprint()
    {
        sprinting = true;
        Obstacles.Reset(); // a wall behind it held up the back-step alone
        m_MoveData.direction = heading * moveRatio;
        m_MoveData._moveDirection = Vector3.Zero;
        UseClip(Run, SprintClip.Name);
        AddClipSpeed(Run, SprintClip.AddedSpeed);
        m_Entity.m_AniCtrl.SendEvent(Run, force: true);
        OnBackEvent();
    }
}

/// <summary>The charge of the clockwork mouse.</summary>
public sealed class AIMove1012(EntityBase entity) : AIMove1009(entity);
