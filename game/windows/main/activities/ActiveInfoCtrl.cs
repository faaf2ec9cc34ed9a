/*
 * Fills the panel with one button for each id of the chosen kind, then fades it in; the carousel
 * fades it out while dragged.
 */
namespace Kilnheart;

/// <summary>The difficulties of one kind of activity.</summary>
public sealed class ActiveInfoCtrl : Component
{
    const float FadeSeconds = .15f;

    public Node diffparent = null!;

    public void Init(Stage_Level_activityModel.ActivityTypeData kind)
    {
        foreach (
            var (i, button) in diffparent.Fill<ActiveDiffCtrl>("UIPanel/ActiveUI/Difficulty", kind.mIds.Count).Index()
        )
            button.Init(kind.GetData(i));
        Show(true);
    }

    public void Show(bool shown)
    {
        // Stops a fade still running, which would otherwise compete with the new one.
        Tweens.Kill(Node);
        Node.FadeTo(shown ? 1 : 0, FadeSeconds).Unscaled();
    }
}
