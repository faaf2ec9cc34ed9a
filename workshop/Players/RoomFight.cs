using Engine.Assets;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>
/// A fight in any map, such as eLevel/Main1/Level_M1_1_03. With the same seed and the same hero it is the same fight, and
/// so can be watched again.
/// </summary>
public sealed class RoomFight : IDisposable
{
    const string Folder = "Game/Map/Tiled/";
    const int FramesBetweenGlances = 4;

    /// <summary>Their door never opens: they are done when each of their waves has been beaten.</summary>
    static readonly GameMode[] withoutDoor = [GameMode.eChallenge103, GameMode.eChallengeHangUp];

    enum HeroPlan
    {
        Stand,
        Fight,
        HideInCorner,
        HideBehindObstacles,
        FightElites,
    }

    /// <summary>A pet, and two allies who come when monsters fall.</summary>
    static readonly int[] skillsOfCompany = [1060101, 1000081, 1000082];

    /// <summary>
    /// In frames: how often the boss is stunned in the first seconds. That cuts short what he does, and so may leave him
    /// where he would never stop by himself.
    /// </summary>
    const int FramesBetweenStuns = 100;
    const int FramesWithStuns = 600;

    readonly Pilot pilot = new() { Visits = false };
    int frames;

    /// <param name="layout">The index of one of the room's layouts; beyond the last one it begins anew.</param>
    /// <param name="elites">Some monsters of a chapter's room are elites, as in hero difficulty.</param>
    public RoomFight(string map, int layout = 0, int seed = 1, bool elites = false, int hero = 1001)
    {
        string[] parts = map.Split('/');
        var mode = Enum.Parse<GameMode>(parts[0]);
        int chapter = mode == GameMode.eLevel ? int.Parse(parts[1]["Main".Length..]) : 1;
        HasDoor = !withoutDoor.Contains(mode);
        Arena = new(
            new()
            {
                Hero = hero,
                Chapter = chapter,
                Room = HasDoor ? RoomGenerateBase.EmptyRoomTmx : ArenaSetup.BareRoom,
                Seed = seed,
            }
        );
        if (mode != GameMode.eLevel)
            GameLogic.BattleData.ActiveID = LocalModelManager
                .Instance.Stage_Level_activity.GetAllBeans()
                .First(one => one.GetMode() == mode)
                .ID;
        else if (elites)
            ChooseHeroDifficulty(chapter);
        GameLogic.Release.Mode.SetModel(mode);
        GameLogic.Room!.GoToSelectDoor(1, parts[2]);
        if (GameLogic.Map.GetTmxPath(GameLogic.Map.MapID) != Folder + map)
            throw new InvalidOperationException($"{GameLogic.Map.MapID} was built in place of {map}.");
        Layouts = MapCreator.IsWaveRoom() ? 1 : TileMap.Parse(GameLogic.Map.GetTmxString(parts[2]))!.Layers.Count;
        while (GameLogic.Map.Layout != layout % Layouts)
            GameLogic.Room!.GoToSelectDoor(1, parts[2]);
        GameLogic.Map.waveroom_startcreatewave();
    }

    /// <summary>All maps that a mode has.</summary>
    public static IEnumerable<string> Maps =>
        from file in Directory.EnumerateFiles(
            Path.Combine(Content.Folder, "rooms"),
            "*.room",
            SearchOption.AllDirectories
        )
        let parts = Path.ChangeExtension(file, null).Split('/', '\\')[^3..]
        where Enum.TryParse(parts[0], out GameMode _)
        orderby file
        select string.Join('/', parts);

    public Arena Arena { get; }
    public bool HasDoor { get; }

    /// <summary>How many layouts the room has; the game draws one of them.</summary>
    public int Layouts { get; }

    /// <summary>The hero walks and shoots. Otherwise it stands where it came in, and holds fire.</summary>
    public bool HeroFights
    {
        get => Arena.HeroShoots;
        set => Arena.HeroShoots = value;
    }

    public EntityBase? Boss => Arena.Monsters.Find(static one => one.Type == EntityType.Boss);

    bool StunsBoss { get; set; }

    /// <summary>How many kinds of hero there are, see <see cref="OfRound"/>.</summary>
    public static int HeroPlans => Enum.GetValues<HeroPlan>().Length;

    /// <summary>
    /// The fights in which monsters are watched: against a hero who stands, who fights, who hides in a corner, who hides
    /// behind obstacles, and who fights elites with his pet and allies. The next ones are the same in the next layout, and
    /// with another seed once each layout has been seen.
    /// </summary>
    public static RoomFight OfRound(string map, int round)
    {
        var plan = (HeroPlan)((round - 1) % HeroPlans);
        int layout = (round - 1) / HeroPlans;
        var fight = new RoomFight(map, layout, seed: 1 + layout, elites: plan == HeroPlan.FightElites);
        var hero = fight.Arena.Hero;
        fight.StunsBoss = true;
        fight.HeroFights = plan is HeroPlan.Fight or HeroPlan.FightElites;
        if (plan == HeroPlan.HideInCorner)
            hero.SetPosition(HidingPlaces.Corner(hero));
        if (plan == HeroPlan.HideBehindObstacles)
            hero.SetPosition(HidingPlaces.OutOfSight(hero));
        if (plan == HeroPlan.FightElites)
            Array.ForEach(skillsOfCompany, skill => hero.AddSkillOverLying(skill));
        return fight;
    }

    public void Step()
    {
        if (GameLogic.IsPauseHeld)
            CloseOffers();
        if (HeroFights && frames % FramesBetweenGlances == 0)
            pilot.Steer(Arena.Hero);
        if (StunsBoss && frames < FramesWithStuns && frames % FramesBetweenStuns == 0 && Boss is { } boss)
            Stun(boss);
        frames++;
        Arena.Game.Step();
    }

    public void Play(float seconds)
    {
        for (int left = (int)MathF.Round(seconds * 60); left > 0; left--)
            Step();
    }

    public void Dispose() => Arena.Dispose();

    static void Stun(EntityBase actor)
    {
        actor.m_EntityData.UpdateDizzy(1);
        actor.m_EntityData.UpdateDizzy(-1);
    }

    static void ChooseHeroDifficulty(int chapter)
    {
        GameLauncher.Instance.curLevelModel = LevelModel.Hero;
        SamplePlayer.OpenChapter(chapter);
        Chapters.Chosen = chapter;
    }

    static void CloseOffers()
    {
        foreach (var window in WindowExample.All.Where(WindowUI.IsWindowOpened).ToList())
            if (window != WindowID.WindowID_Battle)
                WindowUI.CloseWindow(window);
    }
}
