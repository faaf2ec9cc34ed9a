using Engine.Text;

namespace Kilnheart;

/// <summary>The handle on a room's object: its door, its texts, its clouds, and the nodes that hold its things.</summary>
public abstract class RoomControlBase : Component
{
    /// <summary>The room that is shown, and the one behind its door; none behind the last.</summary>
    public sealed record Mode_LevelData(RoomGenerateBase.Room room, RoomGenerateBase.Room? nextroom);

    /// <summary>The trigger that leads on, and the walls with the door closed and open.</summary>
    public Node? Collider_Door;
    public Node? Collider_Up;
    public Node? Collider_UpSide;

    List<TextView> texts_layer = [];
    bool m_bOpenDoor;

    /// <summary>None until it has shown a room.</summary>
    public Mode_LevelData? mInitData { get; private set; }

    public Node GoodsParent => field ??= new("GoodsParent", Node);

    /// <summary>Holds the pickups.</summary>
    public Node GoodsDropParent => field ??= new("GoodsDropParent", Node);

    /// <summary>For each room that the object shows. It begins with its door closed.</summary>
    public void Init(Mode_LevelData data)
    {
        mInitData = data;
        Node.GetBelow<RoomClouds>()?.InitCloud(data.room.RoomHeight);
        OpenDoor(false);
        OnInit(data);
    }

    public bool IsDoorOpen() => m_bOpenDoor;

    public void OpenDoor(bool open)
    {
        m_bOpenDoor = open;
        Collider_OpenDoor(open);
        OnOpenDoor(open);
    }

    /// <summary>Shows or hides the sign with the room's number.</summary>
    public void LayerShow(bool show) => OnLayerShow(show);

    public void SetText(string text) => OnSetText(text);

    public void SetLayer(int layer) => SetLayer(layer.ToString());

    /// <summary>Writes on every sign of the room.</summary>
    public void SetLayer(string text)
    {
        foreach (var view in texts_layer)
            view.Text = text;
    }

    public void Clear()
    {
        ClearGoods();
        ClearGoodsDrop();
    }

    public void ClearGoods() => OnClearGoods();

    public void ClearGoodsDrop() => OnClearGoodsDrop();

    public Node GetGoodsDropParent() => OnGetGoodsDropParent();

    public void SendEvent(string eventName, object? data = null) => OnReceiveEvent(eventName, data);

    protected override void Created() => texts_layer = Node.GetAllBelow<TextView>(inactiveToo: true);

    protected abstract void OnInit(Mode_LevelData data);

    protected abstract void OnOpenDoor(bool open);

    protected abstract void OnLayerShow(bool show);

    protected virtual void OnSetText(string text) => SetLayer(text);

    protected virtual void OnClearGoods() => DestroyAll(GoodsParent);

    protected virtual void OnClearGoodsDrop() => DestroyAll(GoodsDropParent);

    protected virtual Node OnGetGoodsDropParent() => GoodsDropParent;

    protected virtual void OnReceiveEvent(string eventName, object? data) { }

    void Collider_OpenDoor(bool open)
    {
        Collider_Door?.Active = open;
        Collider_Up?.Active = !open;
        Collider_UpSide?.Active = open;
    }

    /// <summary>They are switched off too, since the same object may show the next room within this frame.</summary>
    static void DestroyAll(Node parent)
    {
        foreach (var child in parent.Children.ToArray())
        {
            child.Active = false;
            child.Destroy();
        }
    }
}
