using System.Numerics;
using Engine.App;
using Engine.Assets;
using Engine.Steps;
using Kilnheart;

namespace Workshop;

/// <summary>What an <see cref="Arena"/> begins with.</summary>
public sealed record ArenaSetup
{
    public const string BareRoom = "emptyroom_arena";

    public int Hero { get; init; } = 1001;
    public int Chapter { get; init; } = 1;

    /// <summary>A piece that the hero holds in place of its own; 0 for none.</summary>
    public int Weapon { get; init; }

    /// <summary>A treasure at its first level, worn on the left; 0 for none.</summary>
    public int Treasure { get; init; }

    /// <summary>The id of a room map. The bare one has 11 by 15 cells, and its door never opens.</summary>
    public string Room { get; init; } = BareRoom;
    public SamplePlayer Player { get; init; } = SamplePlayer.New;
    public int Seed { get; init; } = 1;

    /// <summary>For how many seconds the game has been open before.</summary>
    public double Uptime { get; init; }

    /// <summary>Of a screen that is 720 wide.</summary>
    public int ScreenHeight { get; init; } = GameLogic.DesignHeight;
}

/// <summary>
/// A real run that stays in one room, for tests, sweeps and pictures. The hero stands at <see cref="HeroPlace"/>, holds
/// fire and cannot fall until told otherwise. Every error line ends it with an exception.
/// </summary>
public sealed class Arena : IDisposable
{
    public static readonly Vector3 HeroPlace = new(0, 0, -3);

    const int DummyId = 3001;
    const long DummyHealth = 100_000_000;

    public Arena(ArenaSetup? setup = null)
    {
        setup ??= new();
        Log.Notes = false;
        Game = App.Headless(
            Kilnheart.Game.MakeScene,
            new()
            {
                Seed = setup.Seed,
                Uptime = setup.Uptime,
                Height = setup.ScreenHeight,
            }
        );
        try
        {
            Enter(setup);
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    /// <summary>Steps the game: Step, Play, PlayUntil.</summary>
    public Rehearsal Game { get; }
    public EntityHero Hero => GameLogic.Self!;

    /// <summary>The living monsters. Whoever kills while walking them needs a copy.</summary>
    public List<EntityBase> Monsters => GameLogic.Entities.GetEntities();

    public bool HeroShoots
    {
        get => !Hero.CloseAttack;
        set => Hero.CloseAttack = !value;
    }

    /// <summary>While true, hits land and count, but a deadly one fills the hero's health up again.</summary>
    public bool HeroSurvives { get; set; } = true;

    /// <summary>All the health that the hero has lost so far.</summary>
    public long DamageToHero { get; private set; }

    /// <summary>A monster, boss or tower with its script, at a place of the world.</summary>
    public EntityBase Spawn(int id, float x = 0, float z = 3, bool elite = false) => SpawnAt(id, x, z, elite);

    /// <summary>The same in any run.</summary>
    public static EntityBase SpawnAt(int id, float x, float z, bool elite) =>
        GameLogic.Map.CreateEntity(
            new MapCreator.CreateData
            {
                entityid = id,
                v = GameLogic.Map.GetRoomXY(x, z),
                x = x,
                y = z,
                m_bElite = elite,
            }
        ) ?? throw new Flaw("content/design/creatures.tsv", 1, $"There is no actor {id}. Give it a line here.");

    /// <summary>A target that stands still, does nothing and has health for a long time.</summary>
    public EntityBase SpawnDummy(float x = 0, float z = 3)
    {
        var dummy = (EntityCallBase)Spawn(DummyId, x, z);
        dummy.m_AIBase?.DeInit();
        dummy.SetSuperArmor(true);
        Toughen(dummy);
        return dummy;
    }

    /// <summary>Gives an actor health for a long time.</summary>
    public static void Toughen(EntityBase actor)
    {
        actor.m_EntityData.MaxHP = DummyHealth;
        actor.m_EntityData.CurrentHP = DummyHealth;
    }

    /// <summary>The hero deals it a deadly blow.</summary>
    public void Kill(EntityBase actor) => actor.ChangeHP(Hero, -actor.m_EntityData.CurrentHP);

    public void Play(float seconds) => Game.Play(seconds);

    public bool PlayUntil(Func<bool> reached, float seconds) => Game.PlayUntil(reached, seconds);

    public void Dispose()
    {
        Game.Dispose();
        Log.Notes = true;
    }

    void Enter(ArenaSetup setup)
    {
        Game.Step();
        SamplePlayer.SkipTutorial();
        setup.Player.Become(setup.Hero, setup.Chapter);
        if (setup.Weapon != 0)
            Arm(setup.Weapon);
        if (setup.Treasure != 0)
        {
            LocalSave.Instance.GetTreasureInfo().AddOne(setup.Treasure, level: 1);
            LocalSave.Instance.SetUserTreasureLeft(setup.Treasure);
        }
        GameLogic.BattleData.SetMode(GameMode.eLevel, BattleSource.eWorld);
        WindowUI.ShowWindow(WindowID.WindowID_Battle);
        Game.PlayUntil(() => GameLogic.Release.Game.RoomState == RoomState.Runing, seconds: 5);
        WindowUI.CloseWindow(WindowID.WindowID_FirstAd);
        WindowUI.CloseWindow(WindowID.WindowID_ChooseSkill);
        if (setup.Room == ArenaSetup.BareRoom)
            LockDoors();
        GameLogic.Room!.GoToSelectDoor(1, setup.Room);
        var hero = Hero;
        if (setup.Room == ArenaSetup.BareRoom)
            hero.SetPosition(HeroPlace);
        CameraControlM.Instance.ResetCameraPosition();
        HeroShoots = false;
        hero.OnChangeHPAction += (_, _, _, change) => DamageToHero -= Math.Min(0, change);
        hero.OnWillDead += () =>
        {
            if (HeroSurvives)
                hero.m_EntityData.CurrentHP = hero.m_EntityData.MaxHP;
        };
    }

    static void Arm(int weapon)
    {
        var piece = new LocalSave.EquipOne
        {
            UniqueID = "arena",
            EquipID = weapon,
            Count = 1,
        };
        LocalSave.Instance.mEquip.AddEquipInternal(piece);
        LocalSave.Instance.EquipWear(piece, slot: 0);
    }

    static void LockDoors()
    {
        GameLogic.Room!.DeInit();
        var rooms = new LockedRooms();
        GameLogic.Release.Mode.RoomGenerate = rooms;
        rooms.Init();
        rooms.StartGame();
    }

    sealed class LockedRooms : RoomGenerateLevel
    {
        protected override void OnStartGameEnd() { }

        protected override bool gotonextdoor_canopen() => false;

        protected override bool CanOpenDoor() => false;
    }
}
