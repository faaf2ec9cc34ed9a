using Engine.Assets;
using Engine.Interface;

namespace Kilnheart;

/// <summary>
/// The developer's tools over the running game. A page is a class derived from ToolPage and nothing else.
/// </summary>
public sealed class PeltoToolView : Component
{
    const int logLenght = 8192;

    static PeltoToolView? instance;

    Node small = null!,
        tools = null!,
        buttons = null!,
        rows = null!;
    Label hint = null!;
    ScrollView body = null!;
    ToolPage? page;
    int logCount;

    public TextField Field { get; private set; } = null!;
    public Label Text { get; private set; } = null!;

    public string LogText { get; private set; } = "";

    /// <summary>Lines of the log that lack it are not taken.</summary>
    public string Filter = "";

    public static void Show()
    {
        if (!instance.Exists())
            instance = Template.Make("Debug/ToolView")?.Add<PeltoToolView>();
    }

    /// <summary>For what the log doesn't get; nothing happens while there is no view.</summary>
    public static void Log(string text)
    {
        if (instance.Exists())
            instance.Take(text);
    }

    // Lines may come from any thread.
    protected override void Enabled() => Engine.Steps.Log.Written += Hear;

    protected override void Disabled() => Engine.Steps.Log.Written -= Hear;

    void Hear(string text, string stack, LogKind kind)
    {
        if (PeltoLog.IsOpen)
            MainThread.Post(() => Take(text));
    }

    protected override void Created()
    {
        small = Part("Small");
        tools = Part("Tools");
        buttons = Part("Buttons");
        rows = Part("Rows");
        hint = Part("Hint").Get<Label>()!;
        body = Part("Body").Get<ScrollView>()!;
        Field = Part("Field").Get<TextField>()!;
        Text = Part("Text").Get<Label>()!;
        small.Get<Button>()!.Clicked = () => Fold(false);
        Field.Changed += text => page?.Typed(text);
        Field.Submitted += text => page?.Entered(text);
    }

    Node Part(string name) => Node.FindBelow(name)!;

    /// <summary>Into one small button, or out of it.</summary>
    public void Fold(bool fold)
    {
        tools.Active = !fold;
        small.Active = fold;
        Open(null);
    }

    protected override void Frame()
    {
        if (tools.Active)
            page?.Frame();
    }

    // ---- pages

    /// <summary>None: the bar with the names of all pages.</summary>
    internal void Open(ToolPage? next)
    {
        page = next;
        Clear();
        if (page == null)
        {
            Add("收起", () => Fold(true));
            foreach (var one in ToolPage.All)
                Add(one.Name, () => Open(one));
        }
        else
        {
            Add("返回", () => Open(null));
            page.Open(this);
        }
    }

    void Clear()
    {
        GameTools.DestroyChildren(buttons);
        GameTools.DestroyChildren(rows);
        Text.Text = "";
        Field.Text = "";
        Field.Node.Active = false;
        body.Position = new(0, 1);
    }

    // ---- what pages are made of

    /// <summary>A small button at the top.</summary>
    public Label Add(string text, Action click) => Make(buttons, text, click);

    /// <summary>A wide one in the list below.</summary>
    public Label AddRow(string text, Action click) => Make(rows, text, click);

    /// <summary>A line to type in; Typed and Entered of the page tell what.</summary>
    public void AddField(string what)
    {
        Field.Node.Active = true;
        hint.Text = what;
    }

    static Label Make(Node under, string text, Action click)
    {
        var made = Template.Make("Debug/ToolButton", under)!;
        made.Get<Button>()!.Clicked = click;
        var label = made.GetBelow<Label>(true)!;
        label.Text = text;
        return label;
    }

    // ---- the log

    internal void Take(string line)
    {
        if (Filter != "" && line != "" && !line.Contains(Filter))
            return;
        if (LogText.Length > logLenght)
            LogText = LogText[(logLenght / 2)..];
        LogText += $"\n[{logCount++}]{line}";
    }

    internal void ClearLog()
    {
        LogText = "";
        logCount = 0;
    }
}

/// <summary>One page of the tool view.</summary>
[FoundByName]
public abstract class ToolPage
{
    public static IEnumerable<ToolPage> All =>
        Names.Of<ToolPage>().Where(t => !t.IsAbstract).Select(t => (ToolPage)Names.Make(t)).OrderBy(p => p.Order);

    public abstract string Name { get; }

    /// <summary>The place among the other pages.</summary>
    public virtual int Order => 100;
    public abstract void Open(PeltoToolView view);

    public virtual void Frame() { }

    public virtual void Typed(string text) { }

    public virtual void Entered(string text) { }
}
