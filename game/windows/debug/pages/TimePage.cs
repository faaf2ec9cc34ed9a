/*
 * Sets Clock.Scale from buttons: 1 to resume, 0 to pause, or a fixed factor.
 */
using System.Globalization;

namespace Kilnheart;

public sealed class TimePage : ToolPage
{
    static readonly float[] speeds = [.2f, .6f, 1.5f, 2, 3];
    Engine.Interface.Label? pause;

    public override string Name => "Time";
    public override int Order => 2;

    public override void Open(PeltoToolView view)
    {
        view.Add("恢复", () => Clock.Scale = 1);
        pause = view.Add("", () => Clock.Scale = 0);
        foreach (float speed in speeds)
            view.Add(speed.ToString(CultureInfo.InvariantCulture) + "X", () => Clock.Scale = speed);
    }

    /// <summary>
    /// Needs the label that Open stores, and rewrites it each frame, so changes of scale made
    /// elsewhere show too.
    /// </summary>
    public override void Frame() => pause!.Text = "暂停 " + Clock.Scale.ToString(CultureInfo.InvariantCulture);
}
