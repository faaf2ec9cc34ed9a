namespace Kilnheart;

/// <summary>An effect that fires after so many seconds of walking; standing keeps the sum. Args: the seconds.</summary>
public abstract class SkillAloneWalkBase : SkillAloneBase
{
    float delaytime;
    float time;

    protected abstract void Fire(float heading);

    protected override void OnInstall()
    {
        delaytime = IntervalArg(0);
        EveryFrame(OnUpdate);
    }

    void OnUpdate(float delta)
    {
        if (!m_Entity.m_MoveCtrl.GetMoving())
            return;
        time += delta;
        if (time < delaytime)
            return;
        time -= delaytime;
        Fire(m_Entity.m_AttackCtrl.GetCurrentAngle());
    }
}
