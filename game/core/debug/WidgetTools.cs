/*
 * Gives each tab a row that folds the tools and opens WidgetPage at the tab's index.
 */
namespace Kilnheart;

/// The developer's tools open the page of widgets too.
public sealed class WidgetTools : ToolPage
{
    static readonly string[] tabs = ["Buttons", "Bars", "Lists", "Scrolls", "Messages"];

    public override string Name => "Widgets";
    public override int Order => 6;

    public override void Open(PeltoToolView view)
    {
        for (int i = 0; i < tabs.Length; i++)
        {
            // A fresh copy for each row; captured directly, i would be 5 at every click.
            int tab = i;
            view.AddRow(tabs[i], () => { view.Fold(true); WidgetPage.Open(tab); });
        }
    }
}
