using System.Numerics;
using Engine.App;
using Engine.Objects;
using Engine.Physics;
using Kilnheart;
using TableTool;

namespace Tests;

/// <summary>Rules that a slip of one character would break without anything else noticing.</summary>
public sealed class BoundaryTests : IDisposable
{
    readonly Rehearsal game = App.Headless(WindowTests.MakeScene);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_drawn_count_reaches_both_its_ends() =>
        Assert.Equal(
            [2, 3, 4],
            Enumerable.Range(0, 200).Select(_ => Drop_DropModel.GetDropOne("1,1,2,4,10").count).Distinct().Order()
        );

    [Fact]
    public void A_cast_lists_the_nearest_first()
    {
        foreach (int depth in (int[])[5, 9, 2, 7])
            new Node($"{depth}") { Position = new Vector3(0, 0, depth) }.Add<SphereCollider>();
        List<Hit> hits = [];
        Space.CastAll(Form.Point(Vector3.Zero), Vector3.UnitZ, 20, -1, hits);
        Assert.Equal(["2", "5", "7", "9"], hits.Select(hit => hit.Collider.Node.Name));
    }

    [Fact]
    public void The_music_has_a_volume_of_its_own()
    {
        var sound = new Node("sound").Add<SoundManager>();
        game.Step();
        sound.SetBackgroundVolume(.8f);
        sound.SetSoundVolume(.2f);
        sound.UpdateMusicVolume();
        Assert.Equal(.8f, GameNode.BackgroundMusic.Volume);
    }
}
