namespace Kilnheart;

/// <summary>Steps back, and then sprints at about where its target stood.</summary>
public class AIMove1009(EntityBase entity) : AIMoveBase(entity)
{
    const float AimScatter = 2;
    const float BackStepClipSpeed = -.5f;

    protected Vector3 heading;
    bool sprinting;

    protected virtual float BackSeconds => .5f;
    protected virtual float TotalSeconds => 1.2f;
    protected virtual float BackSpeedFactor => 1;
    protected virtual float SprintSpeedFactor => 14;
    protected virtual (string Name, float AddedSpeed) SprintClip => (Run, .5f);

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

    protected virtual Vector3 Aim(EntityBase target) =>
        HeadingToOrAny(target.position + Ballistics.Scatter(AimScatter));

    protected virtual void OnSprintStart() { }

    protected virtual void OnSprintUpdate() { }

    /// <summary>One frame of the back-step or the sprint.</summary>
    protected void Charge()
    {
        if (HasPassed(TotalSeconds))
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
        Steer(heading);
        m_MoveData._moveDirection = -heading * BackSpeedFactor;
        UseClip(Run, Skill);
        AddClipSpeed(Run, BackStepClipSpeed);
        StartMoving();
    }

    void StartSprint()
    {
        sprinting = true;
        m_MoveData.direction = heading * SprintSpeedFactor;
        m_MoveData._moveDirection = Vector3.Zero;
        UseClip(Run, SprintClip.Name);
        AddClipSpeed(Run, SprintClip.AddedSpeed);
        m_Entity.m_AniCtrl.SendEvent(Run, force: true);
        OnSprintStart();
    }
}

public sealed class AIMove1012(EntityBase entity) : AIMove1009(entity);
