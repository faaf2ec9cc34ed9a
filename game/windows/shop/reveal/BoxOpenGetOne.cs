using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>A reward among all that was won. A revive says in words what it is.</summary>
public sealed class BoxOpenGetOne : Component
{
    public PropOneEquip Cell = null!;
    public Node Text_Content = null!;

    /// <summary>Marks an amount that comes on top of the others. Its owner shows it after filling the cell.</summary>
    public Node Currency_Gift = null!;

    public void Init(DropData reward)
    {
        Currency_Gift.Active = false;
        Cell.InitProp(reward);
        Cell.SetButtonEnable(false);
        Text_Content.Active = reward is { type: PropType.eCurrency, id: (int)CurrencyType.Reborn };
        Cell.Image_Icon.Node.Active = !Text_Content.Active;
    }
}
