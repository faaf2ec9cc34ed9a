using Kilnheart;

namespace Workshop;

/// <summary>
/// A very strong hero fights through every map, which proves that all in it can be hit and its door opens. Then the
/// monsters are watched, see <see cref="MotionWatch"/>, and nobody may be safe from a boss for ever, see
/// <see cref="Refuges"/>.
/// </summary>
public sealed class RoomsSweep : Sweep
{
    const long ThousandTimes = 1000 * 10000;
    const int MostSeconds = 180;
    const int WatchSeconds = 15;

    /// <summary>Long enough for a second wave to come while the first one still lives.</summary>
    const int WatchSecondsOfWaves = 40;

    /// <summary>A boss has many attacks, and where one of them ends he begins the next.</summary>
    const int WatchSecondsOfBosses = 40;

    /// <summary>Such as eLevel/Main1/Level_M1_1_03.</summary>
    public override IEnumerable<string> Rows => RoomFight.Maps;

    protected override string Try(string row)
    {
        Expect(RoomFight.Maps.Contains(row), "no room or folder below content/rooms has this name");
        string won = Win(row, layout: 0, out int layouts);
        if (Rounds == 1) // a quick look
            layouts = 1;
        for (int layout = 1; layout < layouts; layout++)
            Win(row, layout, out _);
        var faults = Enumerable.Range(1, Rounds * layouts).SelectMany(round => Watch(row, round)).ToList();
        for (int layout = 0; layout < layouts; layout++)
            faults.AddRange(Refuges.Find(row, layout));
        Expect(faults.Count == 0, string.Join("\n  ", faults));
        return won;
    }

    static string Win(string row, int layout, out int layouts)
    {
        using var fight = new RoomFight(row, layout) { HeroFights = true };
        layouts = fight.Layouts;
        var arena = fight.Arena;
        arena.Hero.m_EntityData.ExcuteAttributes("Attack%", ThousandTimes);
        int frames = fight.HasDoor ? Play(fight, GameLogic.Room!.IsDoorOpen) : FightEveryWave(fight);
        string left = string.Join(
            ", ",
            arena.Monsters.Select(monster => $"{monster.ClassID} at {monster.position:0.0}")
        );
        Expect(
            fight.HasDoor ? GameLogic.Room!.IsDoorOpen() : IsWaveBeaten(),
            $"layout {layout + 1} is not won; left: {left}; hero at {arena.Hero.position:0.0}"
        );
        return $"{GameLogic.BattleData.GetKillMonsters() + GameLogic.BattleData.GetKillBoss()} beaten in {frames / 60} s";
    }

    static IEnumerable<string> Watch(string row, int round)
    {
        using var fight = RoomFight.OfRound(row, round);
        var watch = new MotionWatch();
        int seconds =
            fight.Boss != null ? WatchSecondsOfBosses
            : MapCreator.IsWaveRoom() ? WatchSecondsOfWaves
            : WatchSeconds;
        for (int frame = 0; frame < seconds * 60 && !GameLogic.Room!.IsDoorOpen(); frame++)
        {
            fight.Step();
            watch.Look();
        }
        string room = row.Split('/')[^1];
        return watch.Faults.ConvertAll(fault =>
            $"{fault.Text} from second {fault.Second:0} on: ./kiln show {RoomFights.Word} --room {room} --round {round} --from {fault.Second:0}"
        );
    }

    static bool IsWaveBeaten() => GameLogic.Entities.GetActiveEntityCount() == 0;

    static int FightEveryWave(RoomFight fight)
    {
        int waves = TileMap.Parse(GameLogic.Map.GetTmxString(GameLogic.Map.MapID))!.Layers.Count - 1;
        int frames = 0;
        for (int wave = 1; wave <= waves && IsWaveBeaten(); wave++)
        {
            if (wave > 1)
                GameLogic.Map.waveroom_createnext_wave();
            frames += Play(fight, static () => !IsWaveBeaten());
            Expect(!IsWaveBeaten(), $"wave {wave} brings nobody");
            frames += Play(fight, IsWaveBeaten);
        }
        return frames;
    }

    static int Play(RoomFight fight, Func<bool> isDone)
    {
        int frames = 0;
        for (; frames < MostSeconds * 60 && !isDone(); frames++)
            fight.Step();
        return frames;
    }
}
