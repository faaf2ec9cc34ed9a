using System.Text;
using Engine.Assets;

namespace Kilnheart;

/// <summary>One layer of a room laid out in editor cells, and the layer texts that are written from them.</summary>
public sealed class LevelEditorMap
{
    const int FirstActorId = 3000;

    readonly LevelEditorGood[,] levelGoodsArry;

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

    // The texts below belong to a map whose one tile set numbers each tile by its goods id.

    /// <summary>Everything.</summary>
    public string GetTileDataString() => Write(static _ => true);

    /// <summary>What a room of waves begins with: obstacles and traps.</summary>
    public string GetWaveRoomStr() => Write(static id => id < FirstActorId);

    /// <summary>A wave: actors only.</summary>
    public string GetWaveEnemyStr() => Write(MapCreator.IsMonster);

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
