using Engine.Interface;

namespace Kilnheart;

/// <summary>The tag on a piece that is worn.</summary>
public sealed class EquipWearCtrl : Component
{
    public Label Text_Wear = null!;

    protected override void Enabled() => Text_Wear.Text = Say("EquipUI_Equiped");
}
