/*
 * Makes the task from its id by class name and forwards calls to it. InitAdventureTask has to come
 * before SetUIUpdateEvent: without a task the callback is dropped, and each new task begins
 * without one.
 */
namespace Kilnheart;

/// <summary>Holds the one adventure task of a run.</summary>
public sealed class AdventureTaskMgr : CInstance<AdventureTaskMgr>
{
    const int FewHitsTask = 1001;

    int mTaskID = -1;
    AdventureTaskBase? mAdventureTask;

    public static int GetRandomTaskID() => FewHitsTask;

    public void InitAdventureTask()
    {
        mTaskID = GetRandomTaskID();
        mAdventureTask = Names.Make<AdventureTaskBase>($"AdventureTask{mTaskID}");
    }

    public void SetUIUpdateEvent(Action<string>? callback) => mAdventureTask?.SetUIUpdateEvent(callback);

    public string GetShowTaskString() => mAdventureTask?.GetShowTaskString() ?? $"ID:{mTaskID} is error.";

    /// <summary>
    /// Without a task the answer is true.
    /// </summary>
    public bool IsTaskFinish() => mAdventureTask?.IsTaskFinish() ?? true;

    public void OnHitted(EntityBase? source) => mAdventureTask?.Event_OnHitted?.Invoke(source);
}
