namespace Kilnheart;

/// <summary>
/// The usual script. Its list begins with an empty random wait: one at the head runs in the first pass only, and so those
/// behind it run in every pass.
/// </summary>
public abstract class AIScript : AIBase
{
    protected override void OnInitOnce() => Add(GetActionWaitRandom(0, 0));
}
