using Engine.Interface;

namespace Kilnheart;

/// <summary>The rules of the prepared challenge, a line each. Without any it is hidden.</summary>
public sealed class ChallengeConditionUICtrl : Component
{
    public Label Text_Condition = null!;

    public void Init()
    {
        var rules = GameLogic.BattleData.Challenge_GetConditions();
        Node.Active = rules.Count > 0;
        Text_Condition.Text = string.Join('\n', rules);
    }
}
