/*
 * Looks up the reward under the mouse in each late frame, then fills, sizes and places a plate
 * with its name, or hides the plate.
 */
using Engine.Input;
using Engine.Interface;

namespace Kilnheart;

/// <summary>Says over the reward under the mouse what it is. Gold and other currencies need no name.</summary>
public sealed class RewardNameTip : Component
{
    const float Lift = 80;
    const float Padding = 20;

    public Node Plate = null!;
    public Label Text_Name = null!;

    protected override void LateFrame()
    {
        // A plate already showing is checked even under a still mouse, since the reward may have
        // gone.
        if (Controls.Mouse.Moved == default && !Plate.Active)
            return;
        var cell = Pointers.At(Controls.Mouse.At)?.GetAbove<PropOneEquip>();
        if (cell?.data.type == PropType.eCurrency)
            cell = null;
        Plate.Active = cell != null;
        if (cell == null)
            return;
        var thing = new LocalSave.GeneralOne { Id = cell.Id, PropType = cell.data.type };
        Text_Name.Text = thing.Name;
        Text_Name.Colour = thing.QualityColor;
        float width = Text_Name.PreferredWidth + Padding;
        Plate.Rect!.Width = width;
        var above = cell.Image_BG.Node.ToWorldPoint(new(0, Lift, 0));
        // Keeps half the plate on either side: one 200 wide stays between X 100 and Canvas.Width -
        // 100.
        Node.Position = above with { X = Math.Clamp(above.X, width / 2, Canvas.Width - width / 2) };
    }
}
