namespace Kilnheart;

/// <summary>A small goal within a run. It counts the events that it listens to, and tells its text after each.</summary>
[FoundByName]
public abstract class AdventureTaskBase
{
    public Action? Event_GameFinish;
    public Action<int>? Event_RecoverHP;
    public Action<EntityBase?>? Event_OnMiss;
    public Action<EntityBase?, int>? Event_OnCrit;
    public Action<EntityBase?>? Event_OnHitted;

    Action<string>? UIEvent_Update;

    protected int Count { get; private set; }

    public abstract bool IsTaskFinish();

    public abstract string GetShowTaskString();

    public void SetUIUpdateEvent(Action<string>? callback) => UIEvent_Update = callback;

    public void UpdateUI() => UIEvent_Update?.Invoke(GetShowTaskString());

    protected void CountOne()
    {
        Count++;
        UpdateUI();
    }

    protected string Tally(string tid, int limit) => Say(tid, Count, limit);
}
