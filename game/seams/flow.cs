namespace Kilnheart;

// TODO: each of these belongs to another owner, who deletes it here.

public partial class MapCreator;

public partial class FindPath;

public partial class GoodsCreateManager;

public partial class DropManager
{
    public partial class DropData
    {
        public int EquipProb;
    }

    public void Reset() { }
}

public partial class RoomGenerateBase
{
    public partial class Room
    {
        public int RoomID;
    }

    public partial class EventCloseTransfer
    {
        public WindowID windowid;
        public object? data;
    }

    public void Init() { }

    public void StartGame() { }

    public void DeInit() { }

    public void EnterDoor() { }

    public void PlayerDead() { }

    public void SetGuideEndAction(Action action) { }

    public void EventClose(EventCloseTransfer data) { }

    public void AddGuildToMap(Node hint) { }
}

public partial class RoomGenerateLevel : RoomGenerateBase;

public partial class RoomGenerateLevelGuide : RoomGenerateBase;

public partial class DeadGoodMgr
{
    public void StartDrop(Vector3 position, List<BattleDropData> drops, int radius, Node parent) { }

    public void DeInit() { }
}
