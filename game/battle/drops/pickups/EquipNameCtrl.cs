using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>
/// The name over a find that lies in the room. It stays on the screen and clear of the hero's health bar, and where a boss
/// has left several, each stands above those before it.
/// </summary>
public class EquipNameCtrl : Component
{
    const float Lift = 70;
    const float Padding = 20;
    const float Gap = 2;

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
        place = Utils.KeepOnScreen(place, Image_BG.Rect!.Width);
        var heroBar = GameLogic.Self?.m_HPSlider?.HPSlider;
        for (int i = -1; i < shown.Count && (i < 0 || shown[i] != this); i++)
        {
            var other = i < 0 ? heroBar : shown[i].Image_BG;
            if (other is not { ActiveInTree: true } || !Covers(other, place))
                continue;
            place.Y = other.Position.Y + DistanceTo(other) * GameLogic.HeightScale;
            i = -2; // it may cover one now that it was clear of
        }
        Node.Position = place;
    }

    bool Covers(Node other, Vector3 place)
    {
        const float Rounding = 1;
        var away = (place - other.Position) / GameLogic.HeightScale;
        float width = (Image_BG.Rect!.Width + other.Rect!.Width) / 2;
        return Math.Abs(away.X) < width && Math.Abs(away.Y) < DistanceTo(other) - Rounding;
    }

    float DistanceTo(Node other) => (Image_BG.Rect!.Height + other.Rect!.Height) / 2 + Gap;
}
