using Engine.Audio;
using Engine.Drawing;
using Engine.Physics;

namespace Kilnheart.Showroom;

/// <summary>
/// Seven living rooms, one behind the other: all that the layer beneath the game can do, in one scene that can be
/// played, looked at and measured.
/// </summary>
public sealed class Showroom : Component
{
    /// <summary>What the yardstick of all pictures holds.</summary>
    public const int Creatures = 40,
        Shots = 300;
    const float GateWidth = 1,
        Hidden = 50;

    /// <summary>Who is at home in each mood; the last one has a boss.</summary>
    static readonly int[][] dwellers =
    [
        [3001, 3003, 3013, 3033, 3018, 3004],
        [3005, 3097, 3012, 3104, 3043, 3092],
        [3035, 3066, 3045, 3087, 3034, 3053],
        [3017, 3094, 3091, 3032, 3090, 3094],
        [3107, 3070, 3095, 3061, 3080, 3101],
        [3036, 3084, 3120, 3055, 3082, 3036],
        [5016, 3079, 3006],
    ];
    static readonly int[] crowd = [3001, 3003, 3004, 3005, 3008, 3012, 3015, 3025, 3033, 3055, 3084, 3097];

    /// <summary>
    /// Crowded: the reference for measuring. Otherwise a handful of creatures, and the player's hand steers.
    /// </summary>
    public bool Crowded;

    Node ground = null!;
    Camera camera = null!;
    Hud? hud;
    bool open,
        leaving;

    /// <summary>Counted from 0; after the last mood comes the first again.</summary>
    public int Place { get; private set; }
    public int Mood => Place % Room.Styles.Length;
    public int Gold { get; private set; }
    public int Walls { get; private set; }

    /// <summary>All that moves.</summary>
    public Node Living { get; private set; } = null!;
    public Hero Hero { get; private set; } = null!;
    public List<Creature> All { get; } = [];
    public Volley Volley { get; private set; } = null!;
    public Loot Loot { get; private set; } = null!;
    public Numbers Numbers { get; private set; } = null!;

    static Showroom? current;
    public static bool IsOpen => current.Exists();
    internal static SoundManager? Sounds => GameLogic.Hold?.Sound;

    public static Showroom Open(bool crowded = false)
    {
        PhysicsRules.Apply();
        return current = new Node("Showroom").Add<Showroom>(room => room.Crowded = crowded);
    }

    protected override void Created()
    {
        Walls = Layers.Mask("MapOutWall", "Stone");
        camera = new Node("Camera", Node).Add<Camera>(c =>
            c.Size = Room.Width / 2 * Picture.Layout.Y / Picture.Layout.X
        );
        Living = new("Living", Node);
        Volley = new Node("Volley", Living).Add<Volley>(v => v.Room = this);
        Loot = new Node("Loot", Living).Add<Loot>(l => l.Room = this);
        Numbers = new Node("Numbers", Living).Add<Numbers>();
        Hero = Hero.Make(this, Room.Entry);
        Hero.Safe = Crowded;
        hud = Hud.Open(this);
        Fill();
        if (!Crowded)
            MenuPage.Prepare();
    }

    /// <summary>The room of this place, with everybody who lives there.</summary>
    void Fill()
    {
        var here = Crowded ? crowd : dwellers[Mood];
        bool boss = here[0] > 5000;
        ground = Room.Build(Node, Place, empty: boss);
        for (int i = 0; i < (Crowded ? Creatures : here.Length); i++)
            All.Add(
                Creature.Make(
                    this,
                    boss && i == 0 ? new(0, 0, 3) : Room.FreeSpot(),
                    here[i % here.Length],
                    i % 13 == 12 ? 1.5f : 1
                )
            );
        if (boss && ResourceManager.Load<Sound>("Sound/BG/bossbg") is { } music)
            GameNode.BackgroundMusic?.Play(music);
        else if (Mood == 0)
            Sounds?.PlayBackgroundMusic(BackgroundMusicType.eBattle);
        hud?.Arrive();
    }

    // ---- from room to room

    protected override void Frame()
    {
        if (Crowded || leaving)
            return;
        if (!open && All.TrueForAll(static one => !one.Alive))
            OpenGate();
        if (open && Vector3.Distance(Hero.Node.Position, Room.GateAt) < GateWidth)
            Leave();
    }

    void OpenGate()
    {
        open = true;
        Volley.Clear(); // nobody is hurt on the way out
        Room.OpenGate(ground);
        Sounds?.PlayBattleSpecial(5000008, Room.GateAt);
    }

    void Leave()
    {
        leaving = true;
        Loot.TakeAll();
        hud?.Veil(GoOn);
    }

    void GoOn()
    {
        ground.DestroyNow();
        foreach (var one in All)
            one.Node.DestroyNow();
        All.Clear();
        Volley.Clear();
        Place++;
        Hero.Enter(risen: false);
        Fill();
        StillRoom.Prepare();
        open = leaving = false;
    }

    /// <summary>It lies for a moment, and stands up again in the room's entry.</summary>
    public void HeroFell() =>
        this.After(
            1,
            () =>
                hud?.Veil(() =>
                {
                    Volley.Clear();
                    Hero.Enter(risen: true);
                })
        );

    // ---- for all who live here

    /// <summary>The nearest living creature; rather one with nothing in between.</summary>
    public Creature? Nearest(Vector3 from)
    {
        Creature? best = null;
        float least = float.MaxValue;
        foreach (var one in All)
        {
            if (!one.Alive)
                continue;
            var way = one.Node.Position - from;
            float far = way.Length();
            if (far < least && Space.Cast(Form.Ball(from + new Vector3(0, .6f, 0), .12f), way, far, Walls, out _))
                far += Hidden;
            if (far < least)
            {
                best = one;
                least = far;
            }
        }
        return best;
    }

    public void Take(bool heart)
    {
        Effects.Play("goods/take", Hero.Node.Position + new Vector3(0, .8f, 0));
        Sounds?.PlayGetGoods(heart ? 4300003 : 4300001, Hero.Node.Position);
        if (heart)
        {
            Hero.TakeHeart();
            return;
        }
        Gold += 5;
        Hero.Learn(1);
    }

    /// <summary>Behind a page that covers it, nothing moves and nothing is drawn.</summary>
    public bool Shown
    {
        set
        {
            Living.Active = camera.On = value;
            hud?.Speak();
        }
    }
}
