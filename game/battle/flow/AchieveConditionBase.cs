namespace Kilnheart;

/// <summary>
/// Counts one kind of achievement in a run; the number behind "AchieveCondition" in a class's name is the kind.
/// </summary>
[FoundByName]
public abstract partial class AchieveConditionBase
{
    protected LocalSave.AchieveDataOne mData = null!;

    public void Init(LocalSave.AchieveDataOne data) => mData = data;

    public virtual void Excute() { }

    public virtual int GetMax() => mData.maxcount;
}
