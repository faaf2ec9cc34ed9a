using Engine.Assets;
using Engine.Clay;
using Workshop;

namespace Tests;

public sealed class BulletSizeTests : IDisposable
{
    const string Weapons = """
        WeaponID  Speed  Ballistic  Attack  ModelID  ModelScale
        1  6  0  50  ball  1.25
        2  6  0  0  ball  1.25
        3  6  2  50  ball  1.25
        4  0  0  50  ball  1.25
        """;

    readonly SmallTables tables = new(("Weapon_weapon", Weapons));

    public void Dispose()
    {
        tables.Dispose();
        Model.Forget();
    }

    static void Write(string path, string text)
    {
        string file = Path.Combine(Content.Folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    /// <summary>The ball is seen as far as .5 to each side. Lobs have marks, and what stands still is no ball that flies.</summary>
    [Theory]
    [InlineData(".4 contactMargin=.1", ".25", null)]
    [InlineData(".13 contactMargin=.1", "0", null)]
    [InlineData("1.3", "0", "Bullet{n}.txt:1: Bullet 1 hurts 1.4 to each side, and its model reaches 0.5")]
    [InlineData(".02", "0", "Write Radius=0.13 to 0.4")]
    [InlineData(".4 contactMargin=.1", ".4", "Bullet{n}.txt:2: Bullet 2 hurts 0.6")]
    [InlineData(".4 contactMargin=1", "0", "Bullet 1 is caught 1.4 to each side")]
    [InlineData(".2", "0", "Bullet 1 is caught 0.2 to each side")]
    public void A_ball_that_flies_level_hurts_where_it_is_seen(string foes, string friends, string? expected)
    {
        Write("models/ball.clay", "ball at=0,0,0 size=.4 colour=#ff0000");
        Write("templates/Game/Actor.txt", "Actor +CapsuleCollider castMargin=.2");
        Write("templates/Game/Player/PlayerNode.txt", "Player +CapsuleCollider castMargin=.1");
        Write("templates/Game/BulletModels/ball.txt", "ball\n  child +Stamp Model=ball");
        Write(
            "templates/Game/Bullet/Bullet{n}.txt",
            $"Foes numbers=1 +SphereCollider Radius={foes}\nFriends numbers=2 +SphereCollider contactMargin=.2 Radius={friends}\nOther +SphereCollider Radius=3"
        );
        Resources.Refresh();
        Model.Forget();
        var troubles = new BulletSizeCheck().Troubles().ToList();
        if (expected == null)
            Assert.Empty(troubles);
        else
            Assert.Contains(expected, Assert.Single(troubles));
    }
}
