using System.Numerics;
using Kilnheart;

namespace Workshop;

/// <summary>
/// "health-bars": a row for each kind of bar, from nearly empty to full, and at last with a shield: heroes with three, four
/// and five digits, a monster and an elite. --size 360x640: the window in which they are seen, --width 220: of each picture.
/// </summary>
public sealed class HealthBars : Exhibit
{
    public const string Word = "health-bars";

    static readonly int[] percents = [3, 10, 30, 50, 70, 90, 100];
    static readonly Vector2 size = new(220, 90);

    public override string Kind => "health bars";
    public override IEnumerable<string> Names => [Word];

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        using var film = new Film(width, height);
        foreach (var player in new[] { SamplePlayer.New, SamplePlayer.Mid, SamplePlayer.Rich })
        {
            using var arena = new Arena(new() { Player = player, Chapter = player.Chapter });
            ShootBar(film, arena, arena.Hero);
            if (player != SamplePlayer.New)
                continue;
            ShootBar(film, arena, arena.SpawnDummy(x: -2));
            var elite = arena.Spawn(3001, x: 2, elite: true);
            elite.m_EntityData.UpdateDizzy(1);
            ShootBar(film, arena, elite);
        }
        film.Save(file, columns: percents.Length + 1, arguments.Whole("width", (int)size.X));
    }

    static void ShootBar(Film film, Arena arena, EntityBase actor)
    {
        var data = actor.m_EntityData;
        foreach (int percent in percents)
            ShootAt(percent);
        data.UpdateShieldValueChange(data.MaxHP / 3);
        ShootAt(50);

        void ShootAt(int percent)
        {
            const float TrailSeconds = 2;
            data.CurrentHP = data.MaxHP * percent / 100;
            actor.m_HPSlider!.UpdateHP();
            arena.Play(TrailSeconds);
            film.Shoot(actor.m_HPSlider.Node.Position, size);
        }
    }
}
