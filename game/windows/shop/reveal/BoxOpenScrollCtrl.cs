/*
 * Makes one icon cell for each equipment id and fills the cells in the list's order.
 */
namespace Kilnheart;

/// <summary>A strip of equipment icons.</summary>
public sealed class BoxOpenScrollCtrl : Component
{
    public void Init(IReadOnlyList<int> pieces)
    {
        foreach (var (cell, id) in Node.Fill<PropOneEquip>("UIPanel/CharUI/EquipPropOne", pieces.Count).Zip(pieces))
            cell.InitEquip(id, count: 0);
    }
}
