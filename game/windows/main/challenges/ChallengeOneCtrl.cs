using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>A challenge in the row: its number on the island of its place.</summary>
public sealed class ChallengeOneCtrl : Component
{
    public Label Text_ID = null!;
    public Image Island = null!;
    public Node dots = null!;

    public static int NumberOf(Stage_Level_activity stage) => stage.ID - LocalSave.ChallengeData.First + 1;

    public void Init(Stage_Level_activity stage, bool isLast)
    {
        Text_ID.Text = NumberOf(stage).ToString();
        dots.Active = !isLast;
        var place = Place.OfStyle(TableTool.Column.Whole(stage.StyleSequence.FirstOrDefault() ?? "") / 100);
        Island.Sprite = Resources.Load<Sprite>($"clay/{place.Model("island")}@300,180,14");
    }
}
