using Engine.Animation;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The bubble that says what a talent does.</summary>
public sealed class CardInfoCtrl : Component
{
    public ClipPlayer child = null!;
    public Node bgparent = null!;
    public Label Text_Name = null!;
    public Label Text_Info = null!;

    public void Show(bool shown) => child.Node.Active = shown;

    /// <summary>Opens over the card, moved sideways as far as it takes to stay on the page.</summary>
    public void Init(CardOneCtrl cell)
    {
        var card = cell.carddata;
        Text_Name.Text = card.Unlock ? Say($"宝物名称{card.CardID}") : "?";
        Text_Info.Text = card.Unlock ? Say($"宝物描述{card.CardID}", ValuesOf(card)) : Say("CardUI_Lock");

        Show(true);
        child.Node.Position = cell.Image_Quality.Node.Position;
        float x = child.Node.Rect!.Place.X;
        float reach = (Node.Rect!.Width - bgparent.Rect!.Width) / 2;
        bgparent.Rect.Place = bgparent.Rect.Place with { X = Math.Clamp(x, -reach, reach) - x };
        child.PlayAnew("Card_InfoShow");
    }

    static object[] ValuesOf(LocalSave.CardOne card) =>
        CardOneCtrl.IsHarvest(card)
            ? []
            : [.. Enumerable.Range(0, card.data!.BaseAttributes.Length).Select(card.GetNextAttribute)];
}
