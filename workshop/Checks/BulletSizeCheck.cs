using System.Globalization;
using System.Numerics;
using Engine.Assets;
using Engine.Drawing;
using Engine.Objects;
using Engine.Physics;
using Kilnheart;
using TableTool;
using Model = Engine.Clay.Model;

namespace Workshop;

/// <summary>
/// Balls that fly level hurt nobody beside their picture, and most of whom it touches. Lobs, bombs and strikes are
/// compared with their marks by <see cref="WeaponsSweep"/>.
/// </summary>
public sealed class BulletSizeCheck : Check
{
    /// <summary>So much of its picture hurts at least. Arrows and blades are long, and hurt only where they are thick.</summary>
    const float LeastOfFoes = .45f;
    const float LeastOfFriends = .33f;

    public override IEnumerable<string> Troubles()
    {
        var shelf = new Node("shelf") { Active = false };
        float heroMargin = MarginOf("Game/Player/PlayerNode", shelf);
        float monsterMargin = MarginOf("Game/Actor", shelf);
        var trees = Entry.Read(Path.Combine(Content.Folder, "templates", "Game", "Bullet", "Bullet{n}.txt"));
        var flaws = new List<Flaw>();
        foreach (var row in Book.OfContent().All<Weapon_weapon>().Where(FliesLevel))
        {
            if (BallOf(row, shelf) is not { } ball || SeenOf(row, shelf) is not (> 0 and var seen))
                continue;
            bool isFriend = row.Attack == 0;
            float least = seen * (isFriend ? LeastOfFriends : LeastOfFoes);
            float bodyMargin = isFriend ? monsterMargin : heroMargin;
            float hurts = ball.Radius + bodyMargin;
            float isCaught = ball.Radius + ball.ContactMargin;
            string size = $"to each side, and its model reaches {Text(seen)}. Write";
            if (hurts < least || ball.Radius > 0 && hurts > seen)
                Add($"hurts {Text(hurts)} {size} Radius={Range(least - bodyMargin, seen - bodyMargin)}");
            else if (isCaught < least || isCaught > seen)
                Add(
                    $"is caught {Text(isCaught)} {size} contactMargin={Range(least - ball.Radius, seen - ball.Radius)}"
                );

            void Add(string trouble) =>
                flaws.Add(
                    TreeOf(row, trees)
                        .Wrong(
                            $"Bullet {row.WeaponID} {trouble}, in a tree of its own if others share this one, or change its ModelScale in design/weapons.txt."
                        )
                );
        }
        shelf.Destroy();
        return flaws.DistinctBy(flaw => flaw.Line).Select(flaw => flaw.Message);
    }

    static bool FliesLevel(Weapon_weapon row) =>
        (BallisticType)row.Ballistic == BallisticType.Straight && row.Speed > 0;

    /// <summary>Bodies are wider by this for such shots alone.</summary>
    static float MarginOf(string actor, Node shelf) => Template.Make(actor, shelf)!.Get<CapsuleCollider>()!.CastMargin;

    static SphereCollider? BallOf(Weapon_weapon row, Node shelf) =>
        Template.Make("Game/Bullet/Bullet" + row.WeaponID, shelf)?.Get<SphereCollider>();

    /// <summary>How far the clay that flies reaches to each side; 0 for what isn't made of clay.</summary>
    static float SeenOf(Weapon_weapon row, Node shelf)
    {
        var stamps =
            Template.Make("Game/BulletModels/" + row.ModelID, shelf)?.GetAllBelow<Stamp>(inactiveToo: true) ?? [];
        return stamps.Select(stamp => Model.Get(stamp.Model).Reach * stamp.Node.WorldScale.X).DefaultIfEmpty().Max()
            * row.ModelScale;
    }

    static Entry TreeOf(Weapon_weapon row, List<Entry> trees) =>
        trees.First(tree => !tree.Has("numbers") || Rows.Items(tree, "numbers").Contains(row.WeaponID.ToString()));

    static string Range(float from, float to) => $"{Text(MathF.Max(0, from))} to {Text(MathF.Max(0, to))}";

    static string Text(float size) => size.ToString("0.##", CultureInfo.InvariantCulture);
}
