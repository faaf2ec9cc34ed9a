using Engine.App;
using Engine.Assets;
using Engine.Drawing;
using Engine.Input;
using Engine.Objects;
using Kilnheart;
using Workshop;

namespace Tests;

public sealed class EditorTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    string Plain => Path.Combine(folder.FullName, "Plain.room");

    public EditorTests() =>
        File.WriteAllText(
            Plain,
            "// Two plans.\nb 3001  // boar\n\n" + string.Concat(Enumerable.Repeat("...........   b..........\n", 11))
        );

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void A_click_and_a_key_change_one_cell_of_the_file()
    {
        string before = File.ReadAllText(Plain);
        using var game = App.Headless(() => RoomEditor.Open(Plain), new());
        game.Step();
        Controls.TapKey(Keys.Down);
        Controls.Tap(Camera.Main!.ToLayout(new(-4, 0, 5 * GameLogic.RoomScaleZ)));
        Controls.TapKey(Keys.S);
        game.Play(.5f);
        Assert.Equal(before.Replace("\n\n...........   b.", "\n\n...........   bo"), File.ReadAllText(Plain));

        var cells = new LevelEditorMap(new Node(), 3, 2) { [1, 0] = GoodsId.Stone, [2, 1] = 3005 };
        Assert.Equal("\r\n0,1002,0,\r\n0,0,3006\r\n", cells.GetTileDataString());
        Assert.Equal("\r\n0,1002,0,\r\n0,0,0\r\n", cells.GetWaveRoomStr());
        Assert.Equal("\r\n0,0,0,\r\n0,0,3006\r\n", cells.GetWaveEnemyStr());

        const string Map = "<map width='3' height='2'><layer id='1'><data/></layer><layer id='7'><data/></layer></map>";
        cells.WriteWaveRoomData(Map, Plain);
        cells.WriteWaveEnityData(File.ReadAllText(Plain), Plain, waveID: "7");
        var layers = TileMap.Parse(File.ReadAllText(Plain))!.Layers;
        Assert.Equal([1002, 3006], layers.Select(layer => layer.Tiles.Cast<int>().Sum()));
    }

    [Fact]
    public void Waves_are_played_on_their_ground_from_the_chosen_one_and_take_no_stones()
    {
        const string Row = "..........o   b..........   .b.........   ..b........\n";
        string guard = Path.Combine(folder.CreateSubdirectory("eChallenge103/1").FullName, "Guard.room");
        string before = "b 3001\n\n" + string.Concat(Enumerable.Repeat(Row, 11));
        File.WriteAllText(guard, before);
        using var game = App.Headless(() => RoomEditor.Open(guard), new());
        static string[] UpperRow() =>
            [
                .. World
                    .GetAll<LevelEditorGood>()
                    .Where(cell => cell.id > 0 && cell.Node.Name.Contains(",0)"))
                    .Select(cell => cell.Node.Name)
                    .Order(),
            ];
        static int Effects() => World.GetAll<Particles>().Count(effect => effect.Running);
        void Press(Keys key, float seconds)
        {
            Controls.TapKey(key);
            game.Play(seconds);
        }
        game.Step();

        Press(Keys.Down, .2f);
        Press(Keys.Down, .2f);
        Assert.Equal(["(1,0)3001", "(10,0)1001"], UpperRow());
        int weather = Effects();
        Press(Keys.P, .5f);
        Assert.True(Effects() > weather);
        Assert.Equal(["(10,0)1001"], UpperRow());
        game.Play(1);
        Assert.Equal(["(1,0)3001", "(10,0)1001"], UpperRow());
        game.Play(3);
        Assert.Equal(["(10,0)1001", "(2,0)3001"], UpperRow());

        Controls.Tap(Camera.Main!.ToLayout(new(0, 0, 0)));
        Press(Keys.S, .5f);
        Assert.Equal(before, File.ReadAllText(guard));
        game.Play(5);
        Assert.Equal(weather, Effects());
    }

    [Fact]
    public void A_new_monster_gets_a_letter_and_a_roller_without_an_end_is_not_saved()
    {
        var file = new RoomFile(Plain);
        file.Set(plan: 0, 2, 3, id: 3005);
        file.Save();
        file.Set(plan: 0, 4, 4, GoodsId.RollerRight);
        Assert.Throws<Flaw>(file.Save);
        Assert.Equal([(2, 3, 3005)], RoomPlan.Read(Plain).Layers[0].All());
    }
}
