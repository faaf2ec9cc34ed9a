using Engine.Steps;
using Kilnheart;

namespace Workshop.Simulate;

/// <summary>What happened in a real run, room by room.</summary>
public sealed class RunRecord
{
    /// <summary>Stands for traps and lasting harm among the monsters' ids.</summary>
    public const int Nobody = 0;

    public sealed record Room(int Number, string Map)
    {
        /// <summary>The first one that was seen; 0 for none.</summary>
        public int Boss { get; set; }
        public double Seconds { get; set; }
        public int Hits { get; set; }
        public int Falls { get; set; }

        /// <summary>In full health bars.</summary>
        public double Healed { get; set; }

        /// <summary>In full health bars, by who did it.</summary>
        public Dictionary<int, double> Harm { get; } = [];

        /// <summary>How many of each kind have appeared.</summary>
        public Dictionary<int, int> Foes { get; } = [];
        public double AllHarm => Harm.Values.Sum();
    }

    /// <summary>The share of health that such a hero always has.</summary>
    const double HurtShare = .6;

    readonly HashSet<EntityBase> foesPresent = [];
    bool staysHurt;
    int attacker;

    public int HeroId { get; } = LocalSave.Instance.CurRole;
    public Strength Strength { get; } = Strength.OfPlayer();
    public List<Room> Rooms { get; } = [];
    public bool Won { get; private set; }
    public bool IsStuck { get; private set; }
    public int Gold { get; private set; }
    public int Level { get; private set; }
    public double Minutes => Rooms.Sum(room => room.Seconds) / 60;
    public int Falls => Rooms.Sum(room => room.Falls);

    /// <summary>Plays a chapter up to its result, and goes back to the menu.</summary>
    /// <param name="staysHurt">The hero neither falls nor gets well, so that all healing counts.</param>
    public static RunRecord Play(ScriptedRun game, RunSetup setup, int chapter, bool staysHurt = false)
    {
        var record = new RunRecord { staysHurt = staysHurt };
        game.Again(setup);
        GameLogic.Hold.Guide.Init();
        Chapters.Chosen = chapter;
        GameLogic.BattleData.SetMode(GameMode.eLevel, BattleSource.eWorld);
        WindowUI.ShowWindow(WindowID.WindowID_Battle);
        game.Play(() => game.Player.Hero != null);
        record.Follow(game);
        record.Won = GameLogic.BattleData.Win && !game.IsStuck;
        record.IsStuck = game.IsStuck;
        if (game.IsStuck)
            Console.Error.WriteLine($"Stuck. {ScriptedRun.Situation()}");
        record.Gold = (int)GameLogic.BattleData.GetGold();
        record.Level = game.Player.Level;
        game.Play();
        return record;
    }

    /// <summary>The room in which the hero fell for the n-th time; none if it never did.</summary>
    public int? RoomOfFall(int fall) =>
        Rooms.SelectMany(room => Enumerable.Repeat<int?>(room.Number, room.Falls)).ElementAtOrDefault(fall - 1);

    void Follow(ScriptedRun game)
    {
        var hero = game.Player.Hero!;
        hero.OnHitted += (source, _) => attacker = source?.ClassID ?? Nobody;
        hero.OnChangeHPAction += (_, most, _, change) => NoteChange((double)change / most);
        hero.OnWillDead += () => Rooms[^1].Falls++;
        while (!WindowUI.IsWindowOpened(WindowID.WindowID_GameOver) && !game.IsStuck)
        {
            NoteRoom(GameLogic.Room!.GetCurrentRoomID());
            game.Step();
            if (staysHurt && !hero.GetIsDead())
                hero.m_EntityData.CurrentHP = (long)(hero.m_EntityData.MaxHP * HurtShare);
        }
    }

    void NoteRoom(int number)
    {
        if (Rooms.Count == 0 || Rooms[^1].Number != number)
            Rooms.Add(new Room(number, GameLogic.Map.MapID));
        var room = Rooms[^1];
        room.Seconds += Clock.Delta;
        if (room.Boss == 0)
            room.Boss = GameLogic.Entities.GetEntities().Find(one => one.Type == EntityType.Boss)?.ClassID ?? 0;
        CountArrivals(room);
    }

    /// <summary>Bodies come from a pool, so one that left may return as somebody else.</summary>
    void CountArrivals(Room room)
    {
        var foes = GameLogic.Entities.GetEntities().Where(one => !GameLogic.IsHeroTeam(one)).ToList();
        foreach (var arrival in foes.Where(one => !foesPresent.Contains(one)))
            room.Foes[arrival.ClassID] = room.Foes.GetValueOrDefault(arrival.ClassID) + 1;
        foesPresent.Clear();
        foesPresent.UnionWith(foes);
    }

    /// <param name="share">Of full health.</param>
    void NoteChange(double share)
    {
        var room = Rooms[^1];
        if (share >= 0)
        {
            room.Healed += share;
            return;
        }
        room.Hits++;
        room.Harm[attacker] = room.Harm.GetValueOrDefault(attacker) - share;
        attacker = Nobody;
    }
}
