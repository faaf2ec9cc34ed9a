using Engine.Assets;
using Kilnheart;

namespace Workshop;

/// <summary>A very strong hero fights through every map, which proves that all in it can be hit and its door opens.</summary>
public sealed class RoomsSweep : Sweep
{
    const string Folder = "Game/Map/Tiled/";
    const long ThousandTimes = 1000 * 10000;
    const int MostSeconds = 180;
    const int FramesBetweenGlances = 4;

    /// <summary>Their waves come from their own generators, which the tests of those modes play.</summary>
    static readonly GameMode[] withoutDoor = [GameMode.eChallenge103, GameMode.eChallengeHangUp];

    /// <summary>Such as eLevel/Main1/Level_M1_1_03.</summary>
    public override IEnumerable<string> Rows =>
        from file in Directory.EnumerateFiles(
            Path.Combine(Content.Folder, "rooms"),
            "*.room",
            SearchOption.AllDirectories
        )
        let parts = Path.ChangeExtension(file, null).Split('/', '\\')[^3..]
        where Enum.TryParse(parts[0], out GameMode mode) && !withoutDoor.Contains(mode)
        orderby file
        select string.Join('/', parts);

    protected override string Try(string row)
    {
        string[] parts = row.Split('/');
        var mode = Enum.Parse<GameMode>(parts[0]);
        int chapter = mode == GameMode.eLevel ? int.Parse(parts[1]["Main".Length..]) : 1;
        using var arena = new Arena(new() { Chapter = chapter, Room = RoomGenerateBase.EmptyRoomTmx });
        if (mode != GameMode.eLevel)
            GameLogic.BattleData.ActiveID = ScriptedRun.ActivityOf(parts[0]);
        GameLogic.Release.Mode.SetModel(mode);
        GameLogic.Room!.GoToSelectDoor(1, parts[2]);
        Expect(GameLogic.Map.GetTmxPath(GameLogic.Map.MapID) == Folder + row, "another map was built");
        arena.Hero.m_EntityData.ExcuteAttributes("Attack%", ThousandTimes);
        arena.HeroShoots = true;
        GameLogic.Map.waveroom_startcreatewave();

        int frames = Fight(arena);
        string left = string.Join(
            ", ",
            arena.Monsters.Select(monster => $"{monster.ClassID} at {monster.position:0.0}")
        );
        Expect(GameLogic.Room.IsDoorOpen(), $"the door stays closed; left: {left}; hero at {arena.Hero.position:0.0}");
        return $"{GameLogic.BattleData.GetKillMonsters() + GameLogic.BattleData.GetKillBoss()} beaten in {frames / 60} s";
    }

    static int Fight(Arena arena)
    {
        var pilot = new Pilot { Visits = false };
        int frames = 0;
        for (; frames < MostSeconds * 60 && !GameLogic.Room!.IsDoorOpen(); frames += FramesBetweenGlances)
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
