using System.Text;
using System.Xml.Linq;
using Engine.Assets;

namespace Kilnheart;

/// <summary>One layer of a room laid out in editor cells, and the layer texts that are written from them.</summary>
public sealed class LevelEditorMap
{
    const int FirstActorId = 3000;

    readonly LevelEditorGood[,] levelGoodsArry;
    readonly SequencePool waveTimers = new();

    /// <summary>The cells are centred on the parent.</summary>
    public LevelEditorMap(Node parent, int width, int height)
    {
        levelGoodsArry = new LevelEditorGood[width, height];
        for (int x = 0; x < width; x++)
        for (int y = 0; y < height; y++)
        {
            var cell = Template.Make("Game/Goods/EditorGood", parent)!;
            cell.LocalPosition = new(x - width / 2, 0, height / 2 - y);
            levelGoodsArry[x, y] = cell.Get<LevelEditorGood>()!;
            this[x, y] = LevelEditorGood.Nothing;
        }
    }

    public int Width => levelGoodsArry.GetLength(0);
    public int Height => levelGoodsArry.GetLength(1);

    /// <summary>The goods id of a cell; -1 for an empty one.</summary>
    public int this[int x, int y]
    {
        get => levelGoodsArry[x, y].id;
        set => levelGoodsArry[x, y].Init(value, x, y);
    }

    /// <summary>Shows a layout of goods ids, with 0 for nothing. Waves that are being played stop.</summary>
    public void CreateGoodEditor(int[,] things)
    {
        waveTimers.Clear();
        Show(things);
    }

    /// <summary>Sets the actors of a wave into the layout that is shown.</summary>
    public void CreateWaveEntityEditor(int[,] wave)
    {
        foreach (var (x, y) in ActorCells(wave))
            this[x, y] = wave[x, y];
    }

    /// <summary>Plays waves into a layout as a run does, each after its warning. The last one stays.</summary>
    /// <param name="onWave">Gets the index of the wave that begins.</param>
    public void WaveRoomSelectWave(int[,] ground, IEnumerable<int[,]> waves, float secondsEach, Action<int> onWave)
    {
        waveTimers.Clear();
        var timer = waveTimers.Get().Unscaled();
        foreach (var (index, wave) in waves.Index())
            timer
                .Call(() => onWave(index))
                .Call(() => Warn(ground, wave))
                .Wait(MapCreator.SpawnWarningSeconds)
                .Call(() => CreateWaveEntityEditor(wave))
                .Wait(secondsEach);
    }

    // The texts below belong to a map whose one tile set numbers each tile by its goods id.

    /// <summary>Everything.</summary>
    public string GetTileDataString() => Write(static _ => true);

    /// <summary>What a room of waves begins with: obstacles and traps.</summary>
    public string GetWaveRoomStr() => Write(static id => id < FirstActorId);

    /// <summary>A wave: actors only.</summary>
    public string GetWaveEnemyStr() => Write(MapCreator.IsMonster);

    /// <summary>Saves a map's text as a file, with everything in its first layer.</summary>
    public void WriteTileData(string map, string file) =>
        WriteMap(map, file, static layers => layers.Take(1), GetTileDataString(), "保存障碍信息成功");

    /// <summary>Saves a map's text as a file, with the obstacles and traps in its first layer.</summary>
    public void WriteWaveRoomData(string map, string file) =>
        WriteMap(map, file, static layers => layers.Take(1), GetWaveRoomStr(), "保存波次障碍信息成功");

    /// <summary>Saves a map's text as a file, with the actors in the layer of this id.</summary>
    public void WriteWaveEnityData(string map, string file, string waveID) =>
        WriteMap(
            map,
            file,
            layers => layers.Where(layer => (string?)layer.Attribute("id") == waveID),
            GetWaveEnemyStr(),
            "保存波次怪物信息成功"
        );

    static void WriteMap(
        string map,
        string file,
        Func<IEnumerable<XElement>, IEnumerable<XElement>> choose,
        string cells,
        string done
    )
    {
        var root = TileMap.ReadXml(map);
        foreach (var data in choose(root.Elements("layer")).Elements("data"))
            data.Value = cells;
        string beside = file + ".new";
        root.Save(beside);
        File.Move(beside, file, overwrite: true);
        Debugger.Log(done);
    }

    void Show(int[,] things)
    {
        for (int x = 0; x < Width; x++)
        for (int y = 0; y < Height; y++)
        {
            int id = things[x, y] > 0 ? things[x, y] : LevelEditorGood.Nothing;
            if (this[x, y] != id)
                this[x, y] = id;
        }
    }

    void Warn(int[,] ground, int[,] wave)
    {
        Show(ground);
        foreach (var (x, y) in ActorCells(wave))
            GameLogic.PlayEffect(MapCreator.SpawnWarningEffect, levelGoodsArry[x, y].Node.Position);
    }

    IEnumerable<Vector2Int> ActorCells(int[,] wave) =>
        from x in Enumerable.Range(0, Width)
        from y in Enumerable.Range(0, Height)
        where MapCreator.IsMonster(wave[x, y])
        select new Vector2Int(x, y);

    string Write(Func<int, bool> includes)
    {
        var text = new StringBuilder();
        for (int y = 0; y < Height; y++)
        {
            var row = Enumerable.Range(0, Width).Select(x => includes(this[x, y]) ? this[x, y] + 1 : 0);
            text.Append("\r\n").AppendJoin(',', row).Append(y < Height - 1 ? "," : "\r\n");
        }
        return text.ToString();
    }
}
