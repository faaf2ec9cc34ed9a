using Engine.Interface;
using Qel.UI;

namespace Kilnheart;

/// Ten thousand rows, of which a dozen exist.
public sealed class WidgetLists : Component
{
    public const int Rows = 10000;
    static readonly string[] names = [.. Enumerable.Range(1, Rows).Select(i => $"Row {i}")];

    public WidgetRows List = null!;
    public ButtonCtrl Button_Top = null!, Button_Middle = null!, Button_End = null!;

    protected override void Created()
    {
        List.updatecallback = static (index, row) => row.Text.Text = names[index];
        List.Init(Rows);
        Button_Top.onClick = () => List.infinity.ScrollToItem(0);
        Button_Middle.onClick = () => List.infinity.ScrollToItem(Rows / 2);
        Button_End.onClick = () => List.infinity.ScrollToItem(Rows - 1);
    }
}

public sealed class WidgetRows : InfinityBase<WidgetRow>;
public sealed class WidgetRow : Component { public Label Text = null!; }
