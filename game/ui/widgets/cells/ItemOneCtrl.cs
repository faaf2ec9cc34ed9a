/*
 * Fills a cell with one stack of camp goods: Init keeps the item, Refresh draws quality and icon
 * from it, and a click passes the cell itself to OnClickEvent.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>One kind of the camps' goods that the player holds.</summary>
public sealed class ItemOneCtrl : CellBase
{
    public Label Text_Count = null!;
    public Action<ItemOneCtrl>? OnClickEvent;

    public LocalSave.TreasureCurrencyOne currencyData { get; set; } = null!;

    public void Init(LocalSave.TreasureCurrencyOne item)
    {
        currencyData = item;
        Refresh();
    }

    public void Refresh()
    {
        SetBGShow(true);
        SetButtonEnable(true);
        // Each refresh hides the count, so SetCountShow(true) has to come after Init or Refresh.
        SetCountShow(false);
        SetBGQuality(currencyData.Quality);
        Image_Icon.Sprite = currencyData.Icon;
    }

    public void SetCountShow(bool value) => Text_Count.Text = value ? CountText(currencyData.Count) : "";

    protected override void OnClickButton() => OnClickEvent?.Invoke(this);
}
