using Engine.Assets;

namespace Kilnheart;

// The monsters, bosses and towers that a map places, and those that are summoned or split off.
public sealed partial class MapCreator
{
    /// <summary>An actor to create.</summary>
    public sealed class CreateData
    {
        public int entityid;

        /// <summary>Its cell.</summary>
        public Vector2Int v;

        /// <summary>Its place in the world; y is the depth.</summary>
        public float x;
        public float y;
        public bool m_bElite;
        public bool bDivide;
        public bool bCall;

        public string path => GetEntityPath(entityid);
    }

    const int NeverElite = 3016;
    const int MostElites = 2;

    /// <summary>The cells whose monsters are elites, while a layout is being built.</summary>
    readonly HashSet<Vector2Int> elitelist = [];

    public static string GetEntityPath(int id) =>
        GetGoodType(id) switch
        {
            MapGoodType.Soldier => $"Game/Soldier/SoldierNode{id}",
            MapGoodType.Boss => $"Game/Boss/BossNode{id}",
            MapGoodType.Tower => $"Game/Tower/TowerNode{id}",
            _ => throw new ArgumentException($"{id} is no monster, boss or tower."),
        };

    /// <summary>None for an id that nobody has described or drawn.</summary>
    public EntityBase? CreateEntity(CreateData data)
    {
        if (!EntityBase.IsKnown(data.entityid) || Template.Make(data.path, GameNode.m_Monster) is not { } node)
            return null;
        node.Position = new(data.x, 0, data.y);
        if (node.Get<EntityBase>() is not { } entity)
            return null;
        entity.SetElite(data.m_bElite);
        entity.bCall = data.bCall;
        entity.bDivide = data.bDivide;
        entity.SetRoomType(mRoomType);
        entity.Init(data.entityid);
        return entity;
    }

    public EntityBase? CreateEntityOneWorld(CreateData data)
    {
        var entity = CreateEntity(data);
        entity?.SetPosition(new(data.x, 0, data.y));
        return entity;
    }

    /// <summary>A piece of a monster that has split. In a boss room it is a boss too.</summary>
    public EntityBase? CreateDivideEntity(EntityBase? parent, int id, float x, float z)
    {
        var data = DataAt(id, x, z);
        data.bDivide = true;
        var piece = CreateEntityOneWorld(data);
        piece?.SetEntityDivide(mRoomType);
        return piece;
    }

    /// <summary>Summons an actor, beside whoever stands at this place. None comes back for a tower or an unknown id.</summary>
    public EntityMonsterBase? CreateEntityCall(int id, float x, float z)
    {
        var place = FindRoomFor(new(x, 0, z));
        var data = DataAt(id, place.X, place.Z);
        data.bCall = true;
        var monster = CreateEntity(data) as EntityMonsterBase;
        monster?.StartCall();
        return monster;
    }

    void CreatePlacedEntity(int id, Vector2Int cell)
    {
        var place = announced.Remove(cell, out var mark) ? FindRoomFor(mark) : GetWorldPosition(cell);
        var data = DataAt(id, place.X, place.Z);
        data.m_bElite = heromode_is_elite(cell.x, cell.y);
        CreateEntity(data);
    }

    CreateData DataAt(int id, float x, float z) =>
        new()
        {
            entityid = id,
            x = x,
            y = z,
            v = GetRoomXY(x, z),
        };

    /// <summary>In hero difficulty one or two monsters of each layout are elites.</summary>
    void InitHeroMode()
    {
        elitelist.Clear();
        if (!BattleModuleData.IsHeroMode())
            return;
        var candidates = Cells().Where(cell => heromode_can_add(GetGoodID(cell.x, cell.y))).ToList();
        int count = GameLogic.Random(1, MostElites + 1);
        GameTools.RandomSort(candidates);
        elitelist.UnionWith(candidates.Take(count));
    }

    static bool heromode_can_add(int id) => GetGoodType(id) == MapGoodType.Soldier && id != NeverElite;

    bool heromode_is_elite(int x, int y) => elitelist.Contains(new(x, y));

    void heromode_end() => elitelist.Clear();
}
