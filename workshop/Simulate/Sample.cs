namespace Workshop.Simulate;

/// <summary>A real run up to the last room, by a hero who could not fall. Runs of other heroes are reckoned from it.</summary>
/// <param name="Sparks">What all monsters left that pays gold.</param>
/// <param name="Harm">In each room, in full health bars.</param>
/// <param name="Healed">The same, of all that a hurt hero could have got.</param>
/// <param name="Finds">All that it brought besides gold.</param>
public sealed record Sample(
    int Hero,
    int Chapter,
    bool IsHeroDifficulty,
    Strength Strength,
    double Sparks,
    double[] Harm,
    double[] Healed,
    List<Find> Finds
)
{
    /// <summary>Harm and healing take turns so often in each room.</summary>
    const int Turns = 4;

    /// <summary>Runs start before it, in a room without monsters.</summary>
    const int FirstRoom = 1;

    public static Sample Of(RunRecord run, int chapter, bool isHeroDifficulty, List<Find> finds)
    {
        var rooms = run.Rooms.FindAll(room => room.Number >= FirstRoom);
        return new(
            run.HeroId,
            chapter,
            isHeroDifficulty,
            run.Strength,
            run.Gold / RunModel.GoldPerSpark(chapter),
            [.. rooms.Select(room => room.AllHarm)],
            [.. rooms.Select(room => room.Healed)],
            finds
        );
    }

    /// <summary>The room in which such a hero falls for good; one beyond the last room for a victory.</summary>
    public int Reach(int lives, Strength hero, double power)
    {
        double weakness = Math.Pow(Strength.Worth / hero.Worth, power);
        double health = 1;
        for (int turn = 0; turn < Harm.Length * Turns; turn++)
        {
            int room = turn / Turns;
            health -= Harm[room] * weakness / Turns;
            for (; health <= 0; health++)
                if (--lives == 0)
                    return room + 1;
            health = Math.Min(1, health + Healed[room] / Turns);
        }
        return Harm.Length + 1;
    }
}
