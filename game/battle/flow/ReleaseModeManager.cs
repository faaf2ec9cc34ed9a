namespace Kilnheart;

/// <summary>Starts a run: makes its hero, its joystick and its room generator, and passes on what happens in its rooms.</summary>
public sealed class ReleaseModeManager
{
    GameMode mMode;
    Node? moveJoy;

    /// <summary>The room generator raises it when the run moves on to another room.</summary>
    public Action<RoomGenerateBase.Room>? OnGotoNextRoom;

    /// <summary>None before a run is set up.</summary>
    public RoomGenerateBase? RoomGenerate { get; set; }

    public GameMode GetMode() => mMode;

    public void SetModel(GameMode mode) => mMode = mode;

    public int GetCurrentRoomID() => RoomGenerate?.GetCurrentRoomID() ?? 0;

    public Node? GetMoveJoy() => moveJoy;

    public void Init() => moveJoy = null; // TODO

    public void DeInit() { } // TODO

    public void SetGoodsParent(Node parent) { } // TODO

    public void EnterDoor() { } // TODO

    public void PlayerDead() { } // TODO

    public void CreateGoods(Vector3 position, List<BattleDropData> drops, int radius) { } // TODO
}
