namespace Kilnheart;

// TODO: each of these belongs to another owner, who deletes it here.

public partial class EntityManager : Component
{
    public EntityHero? Self { get; private set; }

    public void SetSelf(EntityHero hero) => Self = hero;
}

public partial class EntityCacheManager
{
    public Node? Get(string key) => null;

    public void Cache(Node obj, int maxCount) { }
}

public partial class EntityData
{
    public long CurrentMp;
    public long MaxMp;
}

public enum EElementType
{
    eNone = 0,
    eThunder = 1,
    eFire = 2,
    eIce = 3,
    ePoison = 4,
    eSilence = 6,
    eChaos = 7,
    eFootban = 8,
}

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
