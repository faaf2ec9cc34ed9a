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
    public partial class Room;

    public void AddGuildToMap(Node hint) { }
}
