namespace Kilnheart;

/// <summary>An effect that is one request on a counter of the actor's state.</summary>
public abstract class SkillAloneCounterBase : SkillAloneBase
{
    protected abstract void Count(int change);

    protected sealed override void OnInstall() => Count(1);

    protected sealed override void OnUninstall() => Count(-1);
}
