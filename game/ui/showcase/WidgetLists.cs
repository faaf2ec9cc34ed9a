using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>Thousands of rows, of which a dozen exist.</summary>
public sealed class WidgetLists : Component
{
    public const int Rows = 9000;
    static readonly string[] numbers = [.. Enumerable.Range(1, Rows).Select(i => $"{i}")];

    public WidgetRows List = null!;
    public ButtonCtrl Button_Top = null!;
    public ButtonCtrl Button_Middle = null!;
    public ButtonCtrl Button_End = null!;
    (Sprite? Icon, string Name)[] things = [];

    protected override void Created()
    {
        NameThings();
        List.updatecallback = Fill;
        List.Init(Rows);
        Button_Top.onClick = () => List.infinity.ScrollToItem(0);
        Button_Middle.onClick = () => List.infinity.ScrollToItem(Rows / 2 - 1);
        Button_End.onClick = () => List.infinity.ScrollToItem(Rows - 1);
    }

    // The player may have chosen another language meanwhile.
    protected override void Enabled()
    {
        NameThings();
        List.Refresh();
    }

    void NameThings() =>
        things = [
            .. LocalModelManager
                .Instance.Equip_equip.GetAllBeans()
                .Select(row => row.EquipIcon)
                .Distinct()
                .Take(40)
                .Select(icon => (SpriteManager.GetEquip(icon), Say("装备名称" + icon))),
        ];

    void Fill(int index, WidgetRow row)
    {
        (row.Image_Icon.Sprite, row.Text_Name.Text) = things[index % things.Length];
        row.Text_Number.Text = numbers[index];
    }
}

public sealed class WidgetRows : InfinityBase<WidgetRow>;

public sealed class WidgetRow : Component
{
    public Image Image_Icon = null!;
    public Label Text_Name = null!;
    public Label Text_Number = null!;
}
