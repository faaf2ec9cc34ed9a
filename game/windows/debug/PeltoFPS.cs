using Engine.Interface;

namespace Kilnheart;

/// <summary>
/// How many frames the game makes in a second of its own time. Three quick taps on the number bring the speed buttons,
/// and take them away.
/// </summary>
public sealed class PeltoFPS : Component
{
    const float Every = .5f,
        Together = .5f;
    static readonly float[] speedArr = [.2f, .5f, 1, 2, 3];

    readonly List<Node> speeds = [];
    Label? number;
    float time;
    double lastTap;
    int count,
        touchNum;

    protected override void Created()
    {
        number = Put("FPS:", 0, Tap);
        number.Colour = Engine.Drawing.Colour.Parse("#ff8080");
    }

    protected override void Destroyed()
    {
        number?.Node.Parent!.Destroy();
        HideSpeeds();
    }

    protected override void Frame()
    {
        count++;
        if ((time += Updater.delta) < Every)
            return;
        number!.Text = $"FPS:{count / Every:0}";
        count = 0;
        time -= Every;
    }

    void Tap()
    {
        touchNum = Clock.RealSeconds - lastTap <= Together ? touchNum + 1 : 1;
        lastTap = Clock.RealSeconds;
        if (touchNum < 3)
            return;
        touchNum = 0;
        if (speeds.Count > 0)
            HideSpeeds();
        else
            foreach (float speed in speedArr)
                speeds.Add(Put($"{speed}", speeds.Count + 1, () => Clock.Scale = speed).Node.Parent!);
    }

    void HideSpeeds()
    {
        foreach (var one in speeds)
            if (one.Exists())
                one.Destroy();
        speeds.Clear();
    }

    Label Put(string text, int place, Action click)
    {
        var button = Engine.Assets.Template.Make("Debug/ToolButton", Node)!;
        GameTools.SetLeftTop(button);
        button.Rect!.Size = new(110, 56);
        button.Rect.Place = new(6 + place * 116, -206);
        button.Get<Button>()!.Clicked = click;
        var label = button.GetBelow<Label>(true)!;
        label.Text = text;
        return label;
    }
}
