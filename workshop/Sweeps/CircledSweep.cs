using Kilnheart;

namespace Workshop;

/// <summary>
/// Every monster and boss attacks a hero who runs circles around it nearly as much as one who stands: close by and a
/// little farther away, both ways round.
/// </summary>
public sealed class CircledSweep : Sweep
{
    const float WatchSeconds = 20;

    /// <summary>Of the time for which it attacks a hero who stands.</summary>
    const float FairShare = .5f;

    /// <summary>Less than this in the whole time is no more than a roar at the start.</summary>
    const float LeastSeconds = 1.5f;

    static readonly (float Distance, int Side)[] circles = [(2.5f, 1), (3.5f, -1), (2.5f, -1), (3.5f, 1)];

    public override IEnumerable<string> Rows =>
        Derive.Creatures.Read().Where(creature => creature.Monster).Select(creature => $"{creature.Id}");

    protected override string Try(string row)
    {
        int id = int.Parse(row);
        float standing = AttackSeconds(id, circler: null);
        if (standing < LeastSeconds)
            return "hardly attacks who stands";
        var circling = circles
            .Take(Rounds)
            .Select(circle => AttackSeconds(id, new Circler(circle.Distance, circle.Side)))
            .ToList();
        string text =
            $"attacks who stands for {standing:0.0} s, "
            + $"and who circles for {string.Join(", ", circling.Select(seconds => $"{seconds:0.0}"))} s";
        Expect(circling.Min() >= standing * FairShare, text);
        return text;
    }

    static float AttackSeconds(int id, Circler? circler)
    {
        using var arena = new Arena(new() { Seed = id });
        var actor = arena.Spawn(id, z: 0);
        var attacks = new AttackWatch(actor);
        arena.PlayUntil(
            () =>
            {
                circler?.Run(arena.Hero, actor.position);
                attacks.Look();
                return actor.LogicEnded;
            },
            WatchSeconds
        );
        return attacks.Seconds;
    }
}
