using TableTool;

namespace Workshop.Derive;

/// <summary>
/// Runs besides the chapters: the camp's guard, the fight at home, the match, bombs, challenges and achievements.
/// </summary>
public sealed class Activities : Derivation
{
    const int Guard = 2103,
        Home = 2105,
        Match = 3101,
        Field = 3001,
        Dodge = 3002,
        Challenge = 2101;

    public override IEnumerable<LocalBean> Rows(Design design)
    {
        var achievements = new ChapterRules().Rows(design).OfType<Achieve_Achieve>().ToList();
        return
        [
            Run(12103, Guard, "Guard", "Guard", ["103:150,6"]),
            Run(12105, Home, "Home", "Home", ["HangUp"]),
            Run(13101, Match, "Match", "Match", ["106:180"]),
            Run(3001, Field, "Bomb field", "Field", ["104"]),
            Run(3002, Dodge, "Bombs away", "Dodge", ["105:60"]),
            .. Challenges(),
            .. achievements.Select(a =>
                Run(
                    a.ID,
                    Challenge,
                    $"Achievement {a.ID}",
                    "Trial",
                    [a.CondType == 1002 ? $"101:{a.CondTypeArgs[1]}" : "101:900"],
                    a.Stage
                )
            ),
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

    // Each one adds a rule to the one before.
    static IEnumerable<Stage_Level_activity> Challenges()
    {
        string[][] rules =
        [
            ["101:180"],
            ["101:180", "202"],
            ["101:180", "203"],
            ["101:240", "204"],
            ["101:120", "206:4"],
            ["101:90", "205"],
            ["101:240", "201"],
        ];
        for (int i = 0; i < rules.Length; i++)
        {
            var run = Run(2101 + i, Challenge, $"Challenge {i + 1}", "Trial", rules[i], i + 1);
            run.MaxLayer = 5 + i;
            run.Reward = [1, 2, 20 + 10 * i];
            yield return run;
        }
    }

    static IEnumerable<Stage_Level_activitylevel> Rooms(Design design)
    {
        for (int room = 0; room <= 1; room++)
            yield return Room("Guard", room, [$"Guard_0{room + 1}"], ["25", "6"], 60);
        for (int room = 0; room <= 1; room++)
            yield return Room("Home", room, [.. design.Chapters.Select(c => $"Level_H{c.Number}")], ["0", "8"], 0);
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
