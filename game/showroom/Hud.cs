using Engine.Assets;
using Engine.Interface;

namespace Kilnheart.Showroom;

/// The stick, the pause button and the way to the menu page.
public sealed class Hud : Component
{
    public Button Button_Menu = null!;
    public Stick Stick = null!;
    Showroom room = null!;

    public static void Open(Showroom room)
    {
        if (ResourceManager.Load<Template>("Showroom/Hud")?.Make().Get<Hud>() is { } hud) hud.Enter(room);
    }

    void Enter(Showroom room)
    {
        this.room = room;
        Stick.Moved = way => room.Hero.Stick = way;
        Button_Menu.Clicked = () => MenuPage.Open(room);
    }
}

/// A stick that appears under the thumb, wherever it comes down.
public sealed class Stick : Component, IPointerDown, IPointerUp, IDrag, IDragsAtOnce
{
    const float Reach = 80;
    public Node Ring = null!, Knob = null!;
    public Action<Vector2>? Moved;
    Vector2 home;

    protected override void Created() => home = new(Ring.Position.X, Ring.Position.Y);

    public void PointerDown(PointerEvent e) => Place(e.Position, e.Position);
    public void Drag(PointerEvent e) => Place(new(Ring.Position.X, Ring.Position.Y), e.Position);
    public void PointerUp(PointerEvent e) => Place(home, home);

    void Place(Vector2 ring, Vector2 thumb)
    {
        var way = thumb - ring;
        if (way.Length() > Reach) way *= Reach / way.Length();
        Ring.Position = new(ring, 0);
        Knob.Position = new(ring + way, 0);
        Moved?.Invoke(way / Reach);
    }
}
