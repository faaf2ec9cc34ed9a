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
    readonly string path = Path.GetTempFileName();

    public EditorTests() =>
        File.WriteAllText(
            path,
            "// Two plans.\nb 3001  // boar\n\n" + string.Concat(Enumerable.Repeat("...........   b..........\n", 11))
        );

    public void Dispose() => File.Delete(path);

    [Fact]
    public void A_click_and_a_key_change_one_cell_of_the_file()
    {
        string before = File.ReadAllText(path);
        using var game = App.Headless(() => RoomEditor.Open(path), new());
        game.Step();
        Controls.TapKey(Keys.Down);
        Controls.Tap(Camera.Main!.ToLayout(new(-4, 0, 5 * GameLogic.RoomScaleZ)));
        Controls.TapKey(Keys.S);
        game.Play(.5f);
        Assert.Equal(before.Replace("\n\n...........   b.", "\n\n...........   bo"), File.ReadAllText(path));

        var cells = new LevelEditorMap(new Node(), 3, 2) { [1, 0] = GoodsId.Stone, [2, 1] = 3005 };
        Assert.Equal("\r\n0,1002,0,\r\n0,0,3006\r\n", cells.GetTileDataString());
        Assert.Equal("\r\n0,1002,0,\r\n0,0,0\r\n", cells.GetWaveRoomStr());
        Assert.Equal("\r\n0,0,0,\r\n0,0,3006\r\n", cells.GetWaveEnemyStr());
    }

    [Fact]
    public void A_new_monster_gets_a_letter_and_a_roller_without_an_end_is_not_saved()
    {
        var file = new RoomFile(path);
        file.Set(plan: 0, 2, 3, id: 3005);
        file.Save();
        file.Set(plan: 0, 4, 4, GoodsId.RollerRight);
        Assert.Throws<Flaw>(file.Save);
        Assert.Equal([(2, 3, 3005)], RoomPlan.Read(path).Layers[0].All());
    }
}
