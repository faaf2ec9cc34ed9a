using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart.Showroom;

/// A living room: all that the layer beneath the game can do, in one scene that can be played, looked at and measured.
public sealed class Showroom : Component
{
    /// What the yardstick of all pictures holds.
    public const int Creatures = 40, Shots = 300;

    /// Crowded: the reference for measuring. Otherwise a handful of creatures, and the player's hand steers.
    public bool Crowded;

    Node ground = null!;
    int rooms;

    public Hero Hero { get; private set; } = null!;
    public List<Creature> All { get; } = [];
    public Volley Volley { get; private set; } = null!;
    public Numbers Numbers { get; private set; } = null!;

    static Showroom? open;
    public static bool IsOpen => open.Exists();

    public static Showroom Open(bool crowded = false)
    {
        PhysicsRules.Apply();
        return open = new Node("Showroom").Add<Showroom>(room => room.Crowded = crowded);
    }

    protected override void Created()
    {
        ground = Room.Build(Node, Room.Styles[0]);
        new Node("Camera", Node).Add<Camera>(c => c.Size = Room.Width / 2 * Picture.Layout.Y / Picture.Layout.X);
        Volley = new Node("Volley", Node).Add<Volley>(v => v.Room = this);
        Numbers = new Node("Numbers", Node).Add<Numbers>();
        Hero = Hero.Make(this, Room.Entry);
        for (int i = 0; i < (Crowded ? Creatures : Creature.Kinds.Length); i++) All.Add(Creature.Make(this, Room.FreeSpot(), i));
        GameLogic.Hold?.Sound?.PlayBackgroundMusic(BackgroundMusicType.eBattle);
        Hud.Open(this);
    }

    /// The nearest living creature.
    public Creature? Nearest(Vector3 from)
    {
        Creature? best = null;
        float least = float.MaxValue;
        foreach (var one in All)
        {
            float far = Vector3.DistanceSquared(one.Node.Position, from);
            if (one.Alive && far < least) (best, least) = (one, far);
        }
        return best;
    }

    /// Behind the gate lies the same room in another mood.
    void GoOn()
    {
        ground.DestroyNow();
        ground = Room.Build(Node, Room.Styles[++rooms % Room.Styles.Length]);
        Hero.Node.Position = Room.Entry;
        StillRoom.Prepare();
    }

    protected override void Frame() { if (Vector3.Distance(Hero.Node.Position, Room.GateAt) < 1) GoOn(); }
}
