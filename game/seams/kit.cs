namespace Kilnheart;

public abstract partial class AchieveConditionBase
{
    // TODO: comes with the conditions of achievements.
    public string GetConditionString() => "";
}
