namespace Kilnheart;

/// <summary>The registry of a run's actors.</summary>
public sealed partial class EntityManager : Component
{
    /// <summary>What an actor hands over when it joins a family of pieces.</summary>
    public readonly record struct DivideTransfer(string divedeid, int charid, EntityType entitytype);

    /// <summary>The two sides that queries search. Pets, part-bodies and towers are on neither.</summary>
    readonly List<EntityBase> m_HeroList = [];
    readonly List<EntityBase> m_EntityList = [];
    readonly List<EntityTowerBase> m_TowerList = [];
    readonly List<EntityBabyBase> m_BabyList = [];
    readonly List<EntityPartBodyBase> m_PartBodyList = [];
    readonly Dictionary<string, (EntityType Type, int Alive)> mDivideList = [];

    public EntityHero? Self { get; private set; }

    public void SetSelf(EntityHero hero)
    {
        Self = hero;
        if (!m_HeroList.Contains(hero))
            m_HeroList.Add(hero);
    }

    public bool IsSelfObject(Node? o) => o != null && o == Self?.Node;

    public void Add(EntityBase entity)
    {
        if (!m_EntityList.Contains(entity))
            m_EntityList.Add(entity);
    }

    public void RemoveLogic(EntityBase entity) => m_EntityList.Remove(entity);

    /// <summary>Tears a monster or the hero down.</summary>
    public void Remove(EntityBase entity)
    {
        if (entity == Self || m_EntityList.Contains(entity))
            entity.DeInit();
    }

    public void AddTower(EntityTowerBase tower)
    {
        if (m_TowerList.Contains(tower))
            SdkManager.Bugly_Report(
                "EntityManager",
                Utils.FormatString("AddTower is already contains {0}", tower.Node.Name)
            );
        else
            m_TowerList.Add(tower);
    }

    public void RemoveTower(EntityTowerBase tower)
    {
        if (m_TowerList.Remove(tower))
            tower.DeInit();
    }

    public void SetBaby(EntityBabyBase baby) => m_BabyList.Add(baby);

    /// <summary>Whether there is a pet.</summary>
    public bool GetBaby() => m_BabyList.Count > 0;

    public List<EntityBabyBase> GetAllBaby() => m_BabyList;

    public void RemoveBaby(EntityBabyBase baby)
    {
        baby.DeInit();
        m_BabyList.Remove(baby);
    }

    public void SetPartBody(EntityPartBodyBase partbody) => m_PartBodyList.Add(partbody);

    public IReadOnlyList<EntityPartBodyBase> GetAllPartBodies() => m_PartBodyList;

    public void RemovePartBody(EntityPartBodyBase partbody, bool gotonextroom = false)
    {
        partbody.bGotoRoomRemove = gotonextroom;
        partbody.DeInit();
    }

    /// <summary>A part-body leaves the list in its own tear-down, since it may also be killed.</summary>
    public void ForgetPartBody(EntityPartBodyBase partbody) => m_PartBodyList.Remove(partbody);

    /// <summary>The monsters' side itself. Whoever kills or summons while walking it needs a copy.</summary>
    public List<EntityBase> GetEntities() => m_EntityList;

    public int GetEntityCount() => m_EntityList.Count;

    public int GetActiveEntityCount()
    {
        int count = 0;
        foreach (var entity in m_EntityList)
            if (IsInPlay(entity))
                count++;
        return count;
    }

    /// <summary>Whether the hero, a monster or a tower stands here, or is about to land here.</summary>
    public bool IsAnybodyAt(Vector3 place)
    {
        const float LeastDistance = .9f; // neighbours stand a whole cell apart
        return Stands(m_HeroList) || Stands(m_EntityList) || Stands(m_TowerList);

        bool Stands(IReadOnlyList<EntityBase> actors) =>
            actors.Any(actor => IsInPlay(actor) && Vector3.Distance(actor.Destination, place) < LeastDistance);
    }

    /// <summary>The monster on this node.</summary>
    public EntityBase? GetEntityBase(Node? o) =>
        GetEntityByChild(o) is { } entity && m_EntityList.Contains(entity) ? entity : null;

    /// <summary>The actor on this node, of whatever kind.</summary>
    public static EntityBase? GetEntityByChild(Node? o) => o?.Get<EntityBase>();

    public void AddDivide(string divideid, DivideTransfer transfer)
    {
        if (!mDivideList.TryGetValue(divideid, out var family))
            family.Type = transfer.entitytype;
        mDivideList[divideid] = family with { Alive = family.Alive + 1 };
    }

    public void RemoveDivide(string divideid)
    {
        if (mDivideList.TryGetValue(divideid, out var family))
            mDivideList[divideid] = family with { Alive = family.Alive - 1 };
    }

    /// <summary>Whether all pieces of a family are dead. The first yes tells the family's type, and forgets it.</summary>
    public bool GetDivideDead(string divideid, out EntityType type)
    {
        type = EntityType.Invalid;
        if (!mDivideList.TryGetValue(divideid, out var family))
            return true;
        if (family.Alive != 0)
            return false;
        type = family.Type;
        mDivideList.Remove(divideid);
        return true;
    }

    public void MonstersClear()
    {
        TearDown(m_EntityList);
        TearDown(m_TowerList);
    }

    public void DeInitBabies() => TearDown(m_BabyList);

    public void DeInitPartBodies() => TearDown(m_PartBodyList);

    public void DeInit()
    {
        MonstersClear();
        if (Self.Exists())
            Self.DeInit();
        m_HeroList.Clear();
        DeInitBabies();
        DeInitPartBodies();
    }

    /// <summary>From the last to the first. One tear-down may take others off the list.</summary>
    static void TearDown<T>(List<T> actors)
        where T : EntityBase
    {
        while (actors.Count > 0)
        {
            var last = actors[^1];
            actors.RemoveAt(actors.Count - 1);
            last.DeInit();
        }
    }
}
