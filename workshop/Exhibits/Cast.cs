/*
 * Photographs the inhabitants of chapters in rows on their own floor. Save groups a chapter's
 * monsters by whether they are bosses, and each group gets an arena of its own, a line-up and one
 * shot; the film then puts all shots into one file. LineUp places the creatures, stills them and
 * lets them settle.
 */
using System.Numerics;
using Kilnheart;
using Workshop.Derive;

namespace Workshop;

/// <summary>
/// "cast 6 7": everybody who lives in these chapters, standing on their own floor in the order of their ids. One
/// picture for the monsters and one for the bosses. --elite yes, --width 480, --columns 4.
/// </summary>
public sealed class Cast : Exhibit
{
    public const string Word = "cast";

    public override string Kind => "casts";
    public override IEnumerable<string> Names => [Word];

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        using var film = new Film();
        // Without ids, chapter 1 is shown.
        foreach (int chapter in arguments.Ids.DefaultIfEmpty(1))
        {
            var residents = Creatures.Read().Where(creature => creature.Monster && creature.Home == chapter);
            // A chapter without bosses makes just one shot, as there is no empty group.
            foreach (var group in residents.GroupBy(creature => creature.Boss))
            {
                // Disposed at the end of each round, so the shot must be taken inside it.
                using var arena = new Arena(new ArenaSetup { Chapter = chapter });
                LineUp(
                    arena,
                    [.. group.Select(creature => creature.Id)],
                    group.Key,
                    arguments.Option("elite") == "yes"
                );
                film.Shoot();
            }
        }
        film.Save(file, arguments.Whole("columns", 4), arguments.Whole("width", 480));
    }

    static void LineUp(Arena arena, int[] ids, bool bosses, bool elite)
    {
        const float FirstRow = 5.5f;
        const float SettleSeconds = 2;
        int columns = bosses ? 3 : 5;
        var gap = bosses ? new Vector2(3.6f, 4.4f) : new Vector2(2.1f, 2.7f);
        arena.Hero.SetPosition(new Vector3(0, 0, -8));
        foreach (var (i, id) in ids.Index())
        {
            // Centres the row on 0: five columns stand from -4.2 to 4.2, three bosses from -3.6 to
            // 3.6. Whole division moves the sixth monster to the second row, at 2.8.
            float x = (i % columns - (columns - 1) / 2f) * gap.X;
            var actor = (EntityCallBase)arena.Spawn(id, x, FirstRow - i / columns * gap.Y, elite);
            // Stops its behaviour, so that it stays in its place while the arena plays on below.
            actor.m_AIBase?.DeInit();
            actor.m_AttackCtrl.SetRotate(180);
        }
        arena.Play(SettleSeconds);
        // Prints the ids in the same rows as the picture, to tell who is who.
        Console.WriteLine(string.Join(" | ", ids.Chunk(columns).Select(row => string.Join(" ", row))));
    }
}
