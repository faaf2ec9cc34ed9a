namespace Kilnheart;

/// <summary>Steps back, and then sprints at about where its target stood.</summary>
public class AIMove1009(EntityBase entity) : AIMoveBase(entity)
{
    const float AimScatter = 2;
    const float BackStepClipSpeed = -.5f;

    protected Vector3 heading;

    /// <summary>The back-step is over.</summary>
    bool bBack;

    /// <summary>Seconds of the back-step, and of the whole move.</summary>
    protected virtual float Move_BackTime => .5f;
    protected virtual float Move_NextDurationTime => 1.2f;
    protected virtual float BackSpeedFactor => 1;

    /// <summary>The factor on the actor's speed during the sprint.</summary>
    protected virtual float moveRatio => 14;
    protected virtual (string Name, float AddedSpeed) SprintClip => (Run, .5f);

    protected override void OnInitBase()
    {
        bBack = false;
        if (Target is { } target)
            heading = Move2Player(target);
    }

    protected override void OnMoveUpdate()
    {
        if (Target == null)
            End();
        else
            Charge();
    }

    protected virtual Vector3 Move2Player(EntityBase target) =>
        HeadingToOrAny(target.position + Ballistics.Scatter(AimScatter));

    /// <summary>Once, when the back-step is over and the sprint begins.</summary>
    protected virtual void OnBackEvent() { }

    protected virtual void OnSprintUpdate() { }

    /// <summary>One frame of the back-step or the sprint.</summary>
    protected void Charge()
    {
        if (HasPassed(Move_NextDurationTime))
        {
            End();
            return;
        }
        if (!IsMoving && !bBack)
            StartBackStep();
        if (!bBack && HasPassed(Move_BackTime))
            StartSprint();
        KeepMoving();
        if (bBack)
            OnSprintUpdate();
    }

    void StartBackStep()
    {
        UpdateMoveData(heading);
        m_MoveData._moveDirection = -heading * BackSpeedFactor;
        UseClip(Run, Skill);
        AddClipSpeed(Run, BackStepClipSpeed);
        StartMoving();
    }

    void StartSprint()
    {
        bBack = true;
        m_MoveData.direction = heading * moveRatio;
        m_MoveData._moveDirection = Vector3.Zero;
        UseClip(Run, SprintClip.Name);
        AddClipSpeed(Run, SprintClip.AddedSpeed);
        m_Entity.m_AniCtrl.SendEvent(Run, force: true);
        OnBackEvent();
    }
}

public sealed class AIMove1012(EntityBase entity) : AIMove1009(entity);
