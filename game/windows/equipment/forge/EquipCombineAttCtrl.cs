using Engine.Interface;

namespace Kilnheart;

/// <summary>A row of a merge's result: a value that has risen, or an attribute that is new.</summary>
public sealed class EquipCombineAttCtrl : EquipUpLvInfo
{
    public Node Values = null!;

    /// <summary>Stands in place of the values, for an attribute that is new.</summary>
    public Label Text_Down = null!;

    public void UpdateUI(AttributeChange change)
    {
        bool isNew = change.Before == null;
        InitAttr(change);
        Values.Active = !isNew;
        Text_Down.Node.Active = isNew;
        Text_Down.Text = change.After;
    }
}
