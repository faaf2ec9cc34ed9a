/*
 * Adds a row for each of WidgetPage.Kinds, which folds the tools and opens that tab.
 */
namespace Kilnheart;

/// <summary>The developer's tools open the page of widgets too.</summary>
public sealed class WidgetTools : ToolPage
{
    public override string Name => "Widgets";
    public override int Order => 6;

    public override void Open(PeltoToolView view)
    {
        for (int i = 0; i < WidgetPage.Kinds.Length; i++)
        {
            // A copy for each lambda; i itself is shared and ends at Kinds.Length.
            int tab = i;
            view.AddRow(
                WidgetPage.Kinds[i],
                () =>
                {
                    view.Fold(true);
                    WidgetPage.Open(tab);
                }
            );
        }
    }
}
