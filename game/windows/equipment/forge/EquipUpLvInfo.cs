using Engine.Interface;

namespace Kilnheart;

/// <summary>A row that shows one <see cref="AttributeChange"/>.</summary>
public sealed class EquipUpLvInfo : Component
{
    public Label txt_AttrName = null!;
    public Node Values = null!;
    public Label txt_BeforeAttr = null!;
    public Label txt_AfterAttr = null!;

    /// <summary>Stands in place of the values, for an attribute that is new.</summary>
    public Label txt_NewAttr = null!;

    public void InitAttr(AttributeChange change)
    {
        bool isNew = change.Before == null;
        Values.Active = !isNew;
        txt_NewAttr.Node.Active = isNew;
        txt_AttrName.Text = change.Name;
        txt_BeforeAttr.Text = change.Before ?? "";
        txt_AfterAttr.Text = txt_NewAttr.Text = change.After;
    }
}
