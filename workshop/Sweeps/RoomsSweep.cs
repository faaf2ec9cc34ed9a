using Engine.Assets;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>A very strong hero fights through every map, which proves that all in it can be hit and its door opens.</summary>
public sealed class RoomsSweep : Sweep
{
    const string Folder = "Game/Map/Tiled/";
    const long ThousandTimes = 1000 * 10000;
    const int MostSeconds = 180;
    const int FramesBetweenGlances = 4;

    /// <summary>Their door never opens: they are done when each of their waves has been beaten.</summary>
    static readonly GameMode[] withoutDoor = [GameMode.eChallenge103, GameMode.eChallengeHangUp];

    /// <summary>Such as eLevel/Main1/Level_M1_1_03.</summary>
    public override IEnumerable<string> Rows =>
        from file in Directory.EnumerateFiles(
            Path.Combine(Content.Folder, "rooms"),
            "*.room",
            SearchOption.AllDirectories
        )
        let parts = Path.ChangeExtension(file, null).Split('/', '\\')[^3..]
        where Enum.TryParse(parts[0], out GameMode _)
        orderby file
        select string.Join('/', parts);

    protected override string Try(string row)
    {
        string[] parts = row.Split('/');
        Expect(parts.Length == 3, "no room or folder below content/rooms has this name");
        var mode = Enum.Parse<GameMode>(parts[0]);
        int chapter = mode == GameMode.eLevel ? int.Parse(parts[1]["Main".Length..]) : 1;
        bool hasDoor = !withoutDoor.Contains(mode);
        using var arena = new Arena(
            new() { Chapter = chapter, Room = hasDoor ? RoomGenerateBase.EmptyRoomTmx : ArenaSetup.BareRoom }
        );
        if (mode != GameMode.eLevel)
            GameLogic.BattleData.ActiveID = LocalModelManager
                .Instance.Stage_Level_activity.GetAllBeans()
                .First(one => one.GetMode() == mode)
                .ID;
        GameLogic.Release.Mode.SetModel(mode);
        GameLogic.Room!.GoToSelectDoor(1, parts[2]);
        Expect(GameLogic.Map.GetTmxPath(GameLogic.Map.MapID) == Folder + row, "another map was built");
        arena.Hero.m_EntityData.ExcuteAttributes("Attack%", ThousandTimes);
        arena.HeroShoots = true;
        int frames = hasDoor ? Fight(arena, GameLogic.Room!.IsDoorOpen) : FightEveryWave(arena, parts[2]);
        string left = string.Join(
            ", ",
            arena.Monsters.Select(monster => $"{monster.ClassID} at {monster.position:0.0}")
        );
        Expect(
            hasDoor ? GameLogic.Room!.IsDoorOpen() : IsWaveBeaten(),
            $"the room is not won; left: {left}; hero at {arena.Hero.position:0.0}"
        );
        return $"{GameLogic.BattleData.GetKillMonsters() + GameLogic.BattleData.GetKillBoss()} beaten in {frames / 60} s";
    }

    static bool IsWaveBeaten() => GameLogic.Entities.GetActiveEntityCount() == 0;

    static int FightEveryWave(Arena arena, string tmxid)
    {
        int waves = TileMap.Parse(GameLogic.Map.GetTmxString(tmxid))!.Layers.Count - 1;
        int frames = 0;
        for (int wave = 1; wave <= waves && IsWaveBeaten(); wave++)
        {
            GameLogic.Map.waveroom_createnext_wave();
            frames += Fight(arena, static () => !IsWaveBeaten());
            Expect(!IsWaveBeaten(), $"wave {wave} brings nobody");
            frames += Fight(arena, IsWaveBeaten);
        }
        return frames;
    }

    static int Fight(Arena arena, Func<bool> isDone)
    {
        GameLogic.Map.waveroom_startcreatewave();
        var pilot = new Pilot { Visits = false };
        int frames = 0;
        for (; frames < MostSeconds * 60 && !isDone(); frames += FramesBetweenGlances)
        {
            if (GameLogic.IsPauseHeld)
                CloseOffers();
            pilot.Steer(arena.Hero);
            arena.Game.Step(FramesBetweenGlances);
        }
        return frames;
    }

    static void CloseOffers()
    {
        foreach (var window in WindowExample.All.Where(WindowUI.IsWindowOpened).ToList())
            if (window != WindowID.WindowID_Battle)
                WindowUI.CloseWindow(window);
    }
}
