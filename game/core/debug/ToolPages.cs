/*
 * Five pages of the developer's tools, each with a name and a place in the order. Open fills the
 * view it is given with buttons, rows or a field; the overrides of Typed, Entered and Frame answer
 * to input and time afterwards. LogPage, TimePage and WindowPage keep something from Open in a
 * field that their other methods use without a null check, so Open has to come first. Pages whose
 * button depends on a state open themselves again after changing it.
 */
using System.Globalization;

namespace Kilnheart;

/// <summary>What the log said, as it comes.</summary>
public sealed class LogPage : ToolPage
{
    PeltoToolView? view;

    public override string Name => "LOG";
    public override int Order => 1;

    public override void Open(PeltoToolView view)
    {
        this.view = view;
        if (PeltoLog.IsOpen)
            view.Add(
                "关",
                () =>
                {
                    view.ClearLog();
                    PeltoLog.Close();
                    // Opened again after the change, so that the page offers the opposite button.
                    view.Open(this);
                }
            );
        else
            view.Add(
                "开",
                () =>
                {
                    PeltoLog.Open();
                    view.Open(this);
                }
            );
        view.AddField("LOG ...");
        // The filter lives in the view, so it outlasts a reopening of the page and is put back
        // into the new field.
        view.Field.Text = view.Filter;
    }

    public override void Typed(string text) => view!.Filter = text;

    public override void Frame()
    {
        // Compares the string objects, not their letters, which costs nothing on a long log; a new
        // object with equal text is merely assigned once more.
        if (!ReferenceEquals(view!.Text.Text, view.LogText))
            view.Text.Text = view.LogText;
    }
}

public sealed class TimePage : ToolPage
{
    static readonly float[] speeds = [.2f, .6f, 1.5f, 2, 3];
    Engine.Interface.Label? pause;

    public override string Name => "Time";
    public override int Order => 2;

    public override void Open(PeltoToolView view)
    {
        view.Add("恢复", () => Clock.Scale = 1);
        // The caption stays empty here because Frame writes it, together with the current scale.
        pause = view.Add("", () => Clock.Scale = 0);
        // The invariant culture keeps the point in captions such as 1.5X on machines that write a
        // decimal comma.
        foreach (float speed in speeds)
            view.Add(speed.ToString(CultureInfo.InvariantCulture) + "X", () => Clock.Scale = speed);
    }

    public override void Frame() => pause!.Text = "暂停 " + Clock.Scale.ToString(CultureInfo.InvariantCulture);
}

public sealed class FpsPage : ToolPage
{
    public override string Name => "FPS";
    public override int Order => 3;

    public override void Open(PeltoToolView view)
    {
        if (view.Get<PeltoFPS>() is { } counter)
            view.Add(
                "Remove",
                () =>
                {
                    // Destroyed at once, because the reopened page looks for the counter straight
                    // away and must not find it any more.
                    counter.DestroyNow();
                    view.Open(this);
                }
            );
        else
            view.Add(
                "ADD",
                () =>
                {
                    view.Node.Add<PeltoFPS>();
                    view.Open(this);
                }
            );
    }
}

/// <summary>
/// Opens any window: some have no other way in. What a window wants to know is made up. An open one is closed.
/// </summary>
public sealed class WindowPage : ToolPage
{
    PeltoToolView? view;

    public override string Name => "Windows";
    public override int Order => 4;

    public override void Open(PeltoToolView view)
    {
        this.view = view;
        view.AddField("1 - 121");
        foreach (var id in WindowExample.All.Order())
            view.AddRow($"{(int)id} {WindowExample.NameOf(id)}", () => Switch(id));
    }

    public override void Entered(string text)
    {
        // Any number can be cast to WindowID, so the table of windows decides whether the id
        // exists; text that fails either test is only logged.
        if (int.TryParse(text, out int id) && UIResourceDefine.windowClass.ContainsKey((WindowID)id))
            Switch((WindowID)id);
        else
            PeltoLog.Warning("window", text, "?");
    }

    void Switch(WindowID id)
    {
        if (WindowUI.IsWindowOpened(id))
        {
            WindowUI.CloseWindow(id);
            return;
        }
        view!.Fold(true); // the window lies beneath the tools
        WindowExample.Open(id);
    }
}

/// <summary>Gives the hero any skill.</summary>
public sealed class SkillPage : ToolPage
{
    public override string Name => "Skill";
    public override int Order => 5;

    public override void Open(PeltoToolView view) => view.AddField("Skill_skill");

    public override void Entered(string text)
    {
        // Text that is no number does nothing, and neither does a number while there is no hero.
        if (int.TryParse(text, out int id))
            GameLogic.Self?.AddSkillTest(id);
    }
}
