/*
 * Films weapons as they fire and saves the pictures as one sheet. With ids, Save stages a new
 * arena for each weapon, photographs the wind-up and then the scene at each requested second, so
 * by default a weapon fills one row. With nothing but the command word, ShootAllModels lays out
 * one bullet for each distinct flying model instead. One Film collects the pictures from all
 * arenas and is saved once, at the end.
 */
using System.Numerics;
using Kilnheart;
using TableTool;

namespace Workshop;

/// <summary>
/// "shots 1004 5060": a strip for each weapon as it fires once. --times .2,.6: seconds after the shot; the first
/// picture shows the wind-up. --columns 12, --width 240, --skills 1000001,1000002. Without a number: all models
/// that fly, side by side at their true size.
/// </summary>
public sealed class Shots : Exhibit
{
    public const string Word = "shots";
    const float WindUpSeconds = .25f;

    public override string Kind => "shots";
    public override IEnumerable<string> Names => [Word];

    public override void Save(string name, string file, int width, int height, Arguments arguments)
    {
        float[] times = arguments.Numbers("times", .15f, .5f, 1.1f);
        using var film = new Film();
        if (arguments.Words.Count == 1)
        {
            ShootAllModels(film);
            film.Save(file, columns: 2, width: 720);
            return;
        }
        foreach (int id in arguments.Ids)
        {
            using var arena = new Arena();
            foreach (string skill in arguments.Option("skills", "").Split(',', StringSplitOptions.RemoveEmptyEntries))
                arena.Hero.AddSkill(int.Parse(skill));
            var shooter = new Shooter(arena, id);
            shooter.Attack();
            arena.PlayUntil(() => Shooter.Bullets.Count > 0, WindUpSeconds);
            film.Shoot();
            shooter.AwaitShot();
            // The times count from the shot, but Play takes a duration, so only the difference is
            // played: .15, .5, 1.1 become steps of .15, .35 and .6. This relies on ascending
            // times.
            foreach (var (from, to) in times.Prepend(0).Zip(times))
            {
                arena.Play(to - from);
                film.Shoot();
            }
        }
        film.Save(file, arguments.Whole("columns", times.Length + 1), arguments.Whole("width", 240));
    }

    static void ShootAllModels(Film film)
    {
        const int Columns = 7;
        const float Seconds = .15f;
        using var arena = new Arena();
        arena.Hero.SetPosition(new Vector3(0, 0, -8));
        var flying = LocalModelManager
            .Instance.Weapon_weapon.GetAllBeans()
            .Where(row => row.Speed > 0 && row.Ballistic < 3);
        foreach (var side in flying.DistinctBy(row => (row.ModelID, row.Attack == 0)).GroupBy(row => row.Attack == 0))
        {
            foreach (var (i, row) in side.Index())
            {
                // Seven to a row from x = -4.2 to 4.2, rows 2.6 apart. Each bullet starts back by
                // the way it flies in Seconds, so fast and slow ones are level in the picture:
                // speed 10 starts 1.5 behind its place.
                var place = new Vector3(i % Columns * 1.4f - 4.2f, 1, 7 - i / Columns * 2.6f - row.Speed * Seconds);
                GameLogic.Release.Bullet.CreateBullet(arena.Hero, row.WeaponID, place, 0);
            }
            arena.Play(Seconds);
            film.Shoot();
            GameLogic.Release.Bullet.CacheAll();
            arena.Play(1);
        }
    }
}
