using Engine.Assets;
using Engine.Drawing;
using Engine.Text;

namespace Kilnheart;

/// <summary>A cell of the room editor: it shows the thing that stands there, and its id.</summary>
public sealed class LevelEditorGood : Component
{
    public const int Nothing = -1;

    public Node goodPar = null!;
    public TextView idText = null!;

    public int id { get; private set; } = Nothing;

    public void Init(int goodId, int x, int y)
    {
        id = goodId;
        Node.Name = $"({x},{y}){id}";
        idText.Text = id == Nothing ? "" : id.ToString();
        GameTools.DestroyChildren(goodPar);
        if (MapCreator.IsMonster(id))
            ShowActor();
        else if (MapCreator.GetGoodType(id) != MapCreator.MapGoodType.Empty)
            ShowGoods();
    }

    void ShowGoods()
    {
        if (ResourceManager.TryLoad($"Game/Goods/{id}", out Template? template))
            template!.Make(goodPar).Get<WaterTile>()?.Show(WaterTile.OpenWater);
    }

    /// <summary>Only its clay, so that it stays in its cell.</summary>
    void ShowActor() =>
        new Node("Actor", goodPar) { LocalAngles = new(0, 180, 0) }.Add(new Body { Model = $"creatures/{id}" });
}
