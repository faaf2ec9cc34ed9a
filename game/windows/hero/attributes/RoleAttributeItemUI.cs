/*
 * Puts an attribute's name and value, both ready-made texts, into the row's two labels.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class RoleAttributeItemUI : Component
{
    public Label text_Content = null!;
    public Label text_Num = null!;

    public void Init(string name, string value)
    {
        text_Content.Text = name;
        text_Num.Text = value;
    }
}
