/*
 * Builds the line that fits the active achievement's condition type and hands it the saved data of
 * that achievement. An id without a table row is reported, and a type without a template leaves
 * the strip empty.
 */
using Engine.Assets;

namespace Kilnheart;

/// <summary>The strip that shows how the run stands against the achievement that is played for.</summary>
public sealed class BattleLevelAchieveCtrl : Component
{
    public Node child = null!;

    public void Show(bool show)
    {
        child.Active = show;
        if (!show)
            return;
        // The HUD calls this at each opening, so the line of the previous run has to go first.
        GameTools.DestroyChildren(child);
        int id = GameLogic.BattleData.ActiveID;
        if (LocalModelManager.Instance.Achieve_Achieve.GetBeanById(id) is not { } row)
            SdkManager.Bugly_Report(nameof(BattleLevelAchieveCtrl), $"Achieveid[{id}]  dont in achievelist!!!");
        else if (ResourceManager.TryLoad($"UIPanel/BattleUI/condition/condition{row.CondType}", out Template? line))
            line!.Make(child).Get<BattleConditionUIBase>()!.Init(LocalSave.Instance.Achieve_Get(id));
    }
}
