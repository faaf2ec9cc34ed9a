using Engine.Interface;
using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>An amount of a currency, large. A revive says in words what it is.</summary>
public sealed class BoxOpenOneCurrencyCtrl : Component
{
    const float PopSeconds = .3f;

    public Node child = null!;
    public Image Image_Icon = null!;
    public Label Text_Count = null!;
    public Node Text_Content = null!;

    /// <summary>Marks an amount that comes on top of the others. Its owner shows it after filling the cell.</summary>
    public Node gift = null!;

    public Tween Show(DropData reward)
    {
        var currency = (CurrencyType)reward.id;
        gift.Active = false;
        Node.Active = true;
        Text_Count.Text = $"x{Digits.Grouped(reward.count)}";
        Text_Content.Active = currency == CurrencyType.Reborn;
        Image_Icon.Node.Active = !Text_Content.Active;
        Image_Icon.Sprite = Prize.Enlarged(SpriteManager.GetUICommonCurrency(currency));
        child.LocalScale = Vector3.Zero;
        return Tweens.Sequence(this).Then(child.ScaleTo(1, PopSeconds).Ease(Ease.BackOut));
    }
}
