using Engine.Interface;

namespace Kilnheart;

/// <summary>A row with an attribute's value before and after.</summary>
public class EquipUpLvInfo : Component
{
    public Label txt_AttrName = null!;
    public Label txt_BeforeAttr = null!;
    public Label txt_AfterAttr = null!;

    public void InitAttr(AttributeChange change)
    {
        txt_AttrName.Text = change.Name;
        txt_BeforeAttr.Text = change.Before ?? "";
        txt_AfterAttr.Text = change.After;
    }
}
