using Kilnheart;

namespace Workshop;

/// <summary>
/// The page on which all shared widgets can be tried. --tab 0 to 4, --tap Button_Tip: what to press first.
/// </summary>
public sealed class WidgetPages : Exhibit
{
    public override string Kind => "widgets";
    public override IEnumerable<string> Names => ["widgets"];

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        using var window = new Film(width, height);
        Windows.Open(arguments);
        var page = WidgetPage.Open(arguments.Whole("tab", 0));
        Windows.Finish(file, arguments, page.Node);
        Engine.Platform.Window.Close();
    }
}
