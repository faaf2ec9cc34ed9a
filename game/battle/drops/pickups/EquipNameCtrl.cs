using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The name over a find that lies in the room.</summary>
public class EquipNameCtrl : Component
{
    const float Lift = 70;
    const float Padding = 20;

    public Node Image_BG = null!;
    public Label Text_Name = null!;

    Node? pickup;

    public void Init(Node over, string name, Colour colour)
    {
        pickup = over;
        Text_Name.Text = name;
        Text_Name.Colour = colour;
        Image_BG.Rect!.Size = Image_BG.Rect.Size with { X = Text_Name.PreferredWidth + Padding };
    }

    protected override void LateFrame()
    {
        if (pickup.Exists())
            Node.Position = Utils.World2Screen(pickup.Position) + new Vector3(0, Lift * GameLogic.HeightScale, 0);
    }
}
