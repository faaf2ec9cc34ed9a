using Engine.Assets;
using Engine.Drawing;

namespace Kilnheart;

/// <summary>The gate. Open, it glows and calls the hero on.</summary>
public sealed class RoomGateCtrl : Component
{
    /// <summary>Bodies, not stills: a still that changes has the room's picture drawn anew in the middle of play.</summary>
    public Body Closed = null!;
    public Body Open = null!;

    Node? effect;

    public void OpenDoor(bool open)
    {
        effect ??= MakeEffect();
        Closed.Node.Active = !open;
        Open.Node.Active = open;
        effect?.Active = open;
    }

    Node? MakeEffect() => Template.Make($"Game/Map/DoorEffect/dooreffect{Place.Around(Node).StyleId:D2}", Node);
}
