using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>A value of the run against its limit: green while the achievement is within reach, else red.</summary>
public abstract class BattleConditionUIBase : Component
{
    static readonly Colour met = new(0, 1, 0);
    static readonly Colour missed = new(1, 0, 0);

    public Label Text_Content = null!;

    AchieveConditionBase? condition;
    int? shown;

    protected abstract int Value { get; }

    public void Init(LocalSave.AchieveDataOne data) => condition = data.mCondition;

    protected abstract string Describe(int value);

    protected override void Frame()
    {
        if (condition == null || shown == Value)
            return;
        shown = Value;
        Text_Content.Text = $"{Describe(Value)}/{condition.GetBattleMaxString()}";
        Text_Content.Colour = condition.IsFinish() ? met : missed;
    }
}
