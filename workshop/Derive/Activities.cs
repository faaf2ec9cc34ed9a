using TableTool;

namespace Workshop.Derive;

/// <summary>
/// Runs besides the chapters: the camp's guard, the fight at home, the match, bombs, challenges and achievements.
/// </summary>
public sealed class Activities : Derivation
{
    const int Guard = 2103;
    const int Home = 2105;
    const int Match = 3101;
    const int Field = 3001;
    const int Dodge = 3002;
    const int Challenge = 2101;
    const int Gold = 1010;
    const int Chest = 1020;
    const int Stay = 2102;
    const int Quiet = 2104;
    const int Fly = 3003;

    /// <summary>In percent. Where monsters fall to one shot every hero kills equally fast, and a newcomer wins all trials.</summary>
    const int HomeStronger = 1200;

    /// <summary>In percent. A newcomer holds four of the gate's six waves, and whoever has won the first chapter all.</summary>
    const int GuardsStronger = 300;

    /// <summary>
    /// For each difficulty of the gold and chest activities: the player's level that opens it, the chapter whose place
    /// and prizes it has, and how much stronger its monsters are, in percent.
    /// </summary>
    static readonly (int Level, int Chapter, int Stronger)[] difficulties = [(1, 1, 0), (10, 2, 200), (50, 5, 1200)];

    public override IEnumerable<LocalBean> Rows(Design design)
    {
        var achievements = new ChapterRules().Rows(design).OfType<Achieve_Achieve>().ToList();
        return
        [
            Run(12103, Guard, "Guard", "Guard", ["103:150,6"]),
            Run(12105, Home, "Home", "Home", ["HangUp"]),
            Run(13101, Match, "Match", "Match", ["106:180"]),
            Run(3001, Field, "Bomb field", "Field", ["104", "206:1"]),
            Run(3002, Dodge, "Bombs away", "Dodge", ["105:60"]),
            Run(3003, Fly, "Open sky", "Fly", ["105:40"]),
            .. Outings(),
            .. Challenges(),
            .. achievements.Select(achievement => Achievement(achievement, design)),
            .. Rooms(design),
        ];
    }

    static Stage_Level_activity Run(int id, int mode, string notes, string rooms, string[] args, int style = 1) =>
        new()
        {
            ID = id,
            Type = mode,
            Notes = notes,
            Difficult = 1,
            StageLevel = rooms,
            MaxLayer = 10,
            StyleSequence = [$"0{style}01"],
            LevelCondition = 1,
            Number = 2,
            GoldRate = 1,
            EquipProb = 200,
            IntegralRate = 1,
            Args = args,
        };

    static IEnumerable<Stage_Level_activity> Outings()
    {
        foreach (var (mode, name) in ((int, string)[])[(Gold, "Gold"), (Chest, "Chest")])
        foreach (var (i, (level, chapter, _)) in difficulties.Index())
        {
            var run = Run(mode + i, mode, $"Active_{name}", $"{name}{i + 1}_", ["104"], chapter);
            run.Difficult = i + 1;
            run.LevelCondition = level;
            yield return run;
        }
    }

    // It is played in the rooms of its chapter, as far as its condition reaches.
    static Stage_Level_activity Achievement(Achieve_Achieve row, Design design)
    {
        string clock = row.CondType == 1002 ? $"101:{row.CondTypeArgs[1]}" : "104";
        var run = Run(row.ID, Challenge, $"Achievement {row.ID}", "Trial", [clock], row.Stage);
        run.MaxLayer = row.CondType == 1001 ? int.Parse(row.CondTypeArgs[1]) : design.Chapters[row.Stage - 1].Rooms;
        return run;
    }

    // Each one has a rule of its own, and the place of the next chapter.
    static IEnumerable<Stage_Level_activity> Challenges()
    {
        (int Mode, string Rooms, string[] Rules)[] stages =
        [
            (Challenge, "Short", ["101:240"]),
            (Stay, "Stay", ["102:60", "202"]),
            (Challenge, "Short", ["101:240", "203"]),
            (Challenge, "Trial", ["101:480", "204"]),
            (Challenge, "Short", ["101:300", "206:1"]),
            (Quiet, "Quiet", ["101:60", "205"]),
            (Challenge, "Short", ["101:240", "201"]),
        ];
        foreach (var (i, (mode, rooms, rules)) in stages.Index())
        {
            var run = Run(2101 + i, mode, $"Challenge {i + 1}", rooms, rules, i + 1);
            run.Reward = [1, 1, 500 * (i + 1)];
            yield return run;
        }
    }

    static IEnumerable<Stage_Level_activitylevel> Rooms(Design design)
    {
        for (int room = 0; room <= 1; room++)
            yield return Room("Guard", room, [$"Guard_0{room + 1}"], ["25", "6"], GuardsStronger);
        for (int room = 0; room <= 1; room++)
            yield return Room(
                "Home",
                room,
                [.. design.Chapters.Select(c => $"Level_H{c.Number}")],
                ["0", "8"],
                HomeStronger
            );
        for (int wave = 0; wave <= 20; wave++)
        {
            var row = Room("Match", wave, [$"Match_a{wave:00}"], [wave == 0 ? "3" : "9"], wave * 15);
            row.RoomIDs1 = [$"Match_b{wave:00}"];
            row.RoomIDs2 = [$"Match_c{wave:00}"];
            yield return row;
        }
        for (int room = 1; room <= 5; room++)
            yield return Room("Field", room, [$"Field_0{room}"], [], 0);
        for (int room = 1; room <= 5; room++)
            yield return Room("Dodge", room, [$"Dodge_0{room}"], [], 0);
        for (int room = 1; room <= 12; room++)
            yield return Room("Trial", room, [$"Trial_{room:00}"], [], room * 10);
        for (int room = 1; room <= 5; room++)
            yield return Room("Short", room, [$"Trial_{room:00}"], [], room * 10);
        for (int wave = 0; wave <= 3; wave++)
            yield return Room("Stay", wave, [$"Stay_0{Math.Max(1, wave)}"], [wave == 0 ? "3" : "10"], 20);
        for (int room = 1; room <= 3; room++)
            yield return Room("Quiet", room, [$"Quiet_0{room}"], [], 0);
        foreach (var (i, (_, chapter, stronger)) in difficulties.Index())
        {
            // The wheel's small prize is biscuits, its large one something to wear.
            string[] prizes = [$"60{chapter}02", $"60{chapter}01"];
            for (int room = 1; room <= 3; room++)
                yield return Room($"Gold{i + 1}_", room, [$"Gold_0{room}"], ["3", "6"], stronger + room * 30);
            for (int room = 0; room <= 3; room++)
                yield return Room($"Chest{i + 1}_", room, ["Chest_B1", "Chest_B2"], prizes, stronger);
        }
        for (int room = 1; room <= 2; room++)
            yield return Room("Fly", room, [$"Fly_0{room}"], [], 0);
    }

    static Stage_Level_activitylevel Room(string prefix, int room, string[] maps, string[] args, int stronger) =>
        new()
        {
            RoomID = $"{prefix}{room:000}",
            StandardDefence = 100,
            RoomIDs = maps,
            Args = args,
            Attributes =
                stronger > 0
                    ? [Plus("HPMax%", stronger), Plus("Attack%", stronger / 2), Plus("BodyHit%", stronger / 2)]
                    : [],
        };
}
