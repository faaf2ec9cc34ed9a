/*
 * Fires its callback each updatetime on Updater.AliveTime, from construction until UnRegister.
 */
namespace Qel.Util;

public sealed class TimeRepeat
{
    readonly string name;
    float updatetime;
    double starttime;
    Action? mCallback;

    /// <summary>firstdo: the first firing comes right after the delay, not an interval later.</summary>
    public TimeRepeat(string name, float updatetime, Action? callback, bool firstdo = false, float delaytime = 0)
    {
        this.name = name;
        Init(updatetime, callback, firstdo, delaytime);
    }

    public void Init(float updatetime, Action? callback, bool firstdo, float delaytime)
    {
        this.updatetime = updatetime;
        mCallback = callback;
        // At AliveTime 100, with updatetime 5 and delaytime 2, starttime is 102 and the first
        // firing is due at 107; with firstdo it is 97 and 102.
        starttime = Updater.AliveTime + delaytime - (firstdo ? updatetime : 0);
        // Updater keeps duplicates, so call UnRegister before a repeated Init.
        Register();
    }

    public void Register() => Updater.AddUpdate(name, OnUpdate);

    public void UnRegister() => Updater.RemoveUpdate(name, OnUpdate);

    void OnUpdate(float delta)
    {
        if (!Clock.HasPassed(updatetime, starttime, Updater.AliveTime))
            return;
        // Moves on by one interval, not to the present, so late frames do not shift the schedule.
        starttime += updatetime;
        mCallback?.Invoke();
    }
}
