/*
 * Fills a carousel card; its name comes from the first difficulty, so a kind needs at least one.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>A kind of activity in the carousel.</summary>
public sealed class ActiveOneCtrl : Component
{
    public Label Text_Name = null!;
    public Label Text_Count = null!;
    public Node Gold = null!;
    public Node Chest = null!;

    public void Init(Stage_Level_activityModel.ActivityTypeData kind)
    {
        Text_Name.Text = Say(kind.GetData(0).Notes);
        Text_Count.Text = Say("剩余次数：{0}", LocalSave.Instance.GetActiveCount(kind.index));
        // Any kind other than eGold1 shows the chest.
        Gold.Active = (GameMode)kind.type == GameMode.eGold1;
        Chest.Active = !Gold.Active;
    }
}
