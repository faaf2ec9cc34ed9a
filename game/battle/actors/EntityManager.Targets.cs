namespace Kilnheart;

// Among actors at the same distance the one listed first wins.
public sealed partial class EntityManager
{
    const float ArrowEjectRange = 7.5f;

    readonly List<EntityBase> candidates = [];
    readonly List<EntityBase> candidatesInLine = [];
    readonly List<EntityBase> foundAround = [];
    readonly List<EntityBase> roundList = [];
    readonly List<EntityBase> sectorList = [];

    /// <summary>An actor's own side, or the other one. Nobody counts as a monster.</summary>
    public List<EntityBase> GetTargetList(EntityBase? entity, bool issameteam) =>
        GameLogic.IsHeroTeam(entity) == issameteam ? m_HeroList : m_EntityList;

    /// <summary>The hero's target: the nearest monster in view that it can hit, else the nearest in view.</summary>
    public EntityBase? FindTargetInCamera(EntityBase hero)
    {
        var nearest = new Nearest(hero.position);
        var nearestInLine = new Nearest(hero.position);
        foreach (var entity in m_EntityList)
        {
            if (!IsHeroTarget(entity) || !entity.GetMeshShow() || entity.IsBurrowed)
                continue;
            nearest.Offer(entity);
            if (nearestInLine.IsCloser(entity) && GameLogic.GetCanHit(hero, entity))
                nearestInLine.Offer(entity);
        }
        return nearestInLine.Found ?? nearest.Found;
    }

    /// <summary>The next target of a homing bullet: the nearest other monster that the hero can hit.</summary>
    public EntityBase? FindTargetExclude(EntityBase? exclude)
    {
        if (Self == null)
            return null;
        var nearest = new Nearest(Self.position);
        foreach (var entity in m_EntityList)
            if (
                entity != exclude
                && IsHeroTarget(entity)
                && nearest.IsCloser(entity)
                && GameLogic.GetCanHit(Self, entity)
            )
                nearest.Offer(entity);
        return nearest.Found;
    }

    public EntityBase? FindCanAttackRandom(EntityBase self)
    {
        candidates.Clear();
        foreach (var entity in GetTargetList(self, issameteam: false))
            if (IsExposed(entity) && entity.GetMeshShow())
                candidates.Add(entity);
        return PickOne(candidates);
    }

    /// <summary>Where an arrow bounces to: a neighbour of the same kind, by preference one in a clear line.</summary>
    public EntityBase? FindArrowEject(EntityBase hit)
    {
        candidates.Clear();
        candidatesInLine.Clear();
        foreach (var entity in m_EntityList)
        {
            if (!IsAround(hit, entity, ArrowEjectRange) || entity.Type != hit.Type || !entity.GetIsInCamera())
                continue;
            candidates.Add(entity);
            if (GameLogic.GetCanHit(hit, entity))
                candidatesInLine.Add(entity);
        }
        return PickOne(candidatesInLine) ?? PickOne(candidates);
    }

    /// <summary>The nearest opponent that is shown and above the ground.</summary>
    public EntityBase? GetNearTarget(EntityBase self)
    {
        var nearest = new Nearest(self.position);
        foreach (var entity in GetTargetList(self, issameteam: false))
            if (entity != self && IsInPlay(entity) && entity.position.Y >= 0 && entity.GetMeshShow())
                nearest.Offer(entity);
        return nearest.Found;
    }

    public EntityBase? GetNearEntity(EntityBase self, float range, bool sameteam)
    {
        var nearest = new Nearest(self.position);
        foreach (var entity in GetTargetList(self, sameteam))
            if (IsAround(self, entity, range))
                nearest.Offer(entity);
        return nearest.Found;
    }

    public EntityBase? GetNearEntity(BulletBase bullet, bool sameteam)
    {
        var nearest = new Nearest(bullet.Node.Position);
        foreach (var entity in GetTargetList(bullet.m_Entity, sameteam))
            if (IsInPlay(entity))
                nearest.Offer(entity);
        return nearest.Found;
    }

    public EntityBase? GetRandomEntity(EntityBase self, float range, bool sameteam)
    {
        var side = GetTargetList(self, sameteam);
        int start = side.Count > 0 ? GameLogic.Random(0, side.Count) : 0;
        for (int i = 0; i < side.Count; i++)
        {
            var entity = side[(start + i) % side.Count];
            if (IsAround(self, entity, range))
                return entity;
        }
        return null;
    }

    /// <summary>The monsters around an actor, in a new list.</summary>
    public List<EntityBase> GetRoundEntities(EntityBase center, float range, bool haveself)
    {
        foundAround.Clear();
        foreach (var entity in m_EntityList)
            if (IsAround(center, entity, range) || haveself && entity == center && IsInPlay(entity))
                foundAround.Add(entity);
        return [.. foundAround]; // no larger than it has to be: lightning asks at every hit
    }

    /// <summary>The monsters around an actor that are, or are not, of its team. The next call reuses the list.</summary>
    public List<EntityBase> GetRoundSelfEntities(EntityBase self, float range, bool sameteam)
    {
        roundList.Clear();
        foreach (var entity in m_EntityList)
            if (IsAround(self, entity, range) && GameLogic.IsSameTeam(self, entity) == sameteam)
                roundList.Add(entity);
        return roundList;
    }

    /// <summary>Those at most offsetangle degrees to either side of a heading. The next call reuses the list.</summary>
    public List<EntityBase> GetSectorEntities(
        EntityBase self,
        float range,
        float middleangle,
        float offsetangle,
        bool sameteam
    )
    {
        sectorList.Clear();
        foreach (var entity in GetTargetList(self, sameteam))
        {
            if (!IsAround(self, entity, range))
                continue;
            float bearing = Utils.getAngle(entity.position - self.position);
            if (Math.Abs(MathQel.DeltaAngle(middleangle, bearing)) <= offsetangle)
                sectorList.Add(entity);
        }
        return sectorList;
    }

    static bool IsInPlay(EntityBase entity) => entity.Exists() && entity.Node.ActiveInTree && !entity.GetIsDead();

    static bool IsExposed(EntityBase entity) =>
        IsInPlay(entity) && entity.GetIsInCamera() && entity.GetColliderEnable();

    static bool IsHeroTarget(EntityBase entity) => IsExposed(entity) && !GameLogic.IsHeroTeam(entity);

    static bool IsAround(EntityBase centre, EntityBase other, float range) =>
        other != centre && IsInPlay(other) && Vector3.Distance(centre.position, other.position) < range;

    static EntityBase? PickOne(List<EntityBase> actors) =>
        actors.Count > 0 ? actors[GameLogic.Random(0, actors.Count)] : null;

    /// <summary>Keeps the nearest of the actors that it is offered.</summary>
    struct Nearest(Vector3 origin)
    {
        float squaredDistance = float.MaxValue;

        public EntityBase? Found { get; private set; }

        public readonly bool IsCloser(EntityBase entity) =>
            Vector3.DistanceSquared(origin, entity.position) < squaredDistance;

        public void Offer(EntityBase entity)
        {
            if (!IsCloser(entity))
                return;
            Found = entity;
            squaredDistance = Vector3.DistanceSquared(origin, entity.position);
        }
    }
}
