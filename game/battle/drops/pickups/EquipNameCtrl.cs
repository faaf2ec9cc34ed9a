using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The name over a find that lies in the room. Where a boss has left several, each stands above those before it.</summary>
public class EquipNameCtrl : Component
{
    const float Lift = 70;
    const float Padding = 20;
    const float LineHeight = 34;

    /// <summary>In the order in which they landed.</summary>
    static readonly List<EquipNameCtrl> shown = [];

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

    protected override void Enabled() => shown.Add(this);

    protected override void Disabled() => shown.Remove(this);

    protected override void LateFrame()
    {
        if (!pickup.Exists())
            return;
        var place = Utils.World2Screen(pickup.Position) + new Vector3(0, Lift * GameLogic.HeightScale, 0);
        for (int i = 0; i < shown.Count && shown[i] != this; i++)
        {
            if (!IsCoveredBy(shown[i], place))
                continue;
            place.Y = shown[i].Node.Position.Y + LineHeight * GameLogic.HeightScale;
            i = -1; // it may cover one now that it was clear of
        }
        Node.Position = place;
    }

    bool IsCoveredBy(EquipNameCtrl other, Vector3 place)
    {
        const float Rounding = 1;
        var away = (place - other.Node.Position) / GameLogic.HeightScale;
        float width = (Image_BG.Rect!.Width + other.Image_BG.Rect!.Width) / 2;
        return Math.Abs(away.X) < width && Math.Abs(away.Y) < LineHeight - Rounding;
    }
}
