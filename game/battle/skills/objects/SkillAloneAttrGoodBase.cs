using Engine.Drawing;
using Engine.Physics;

namespace Kilnheart;

/// <summary>
/// A part of a skill's object that hurts the opponents who touch it, and stops their bullets. All such objects of a run
/// are registered, so that they are put away or carried along at each door.
/// </summary>
public class SkillAloneAttrGoodBase : Component
{
    const float BlinkSeconds = .2f;
    const int UnarmedAttack = 20;

    sealed record EffectClass(List<SkillAloneAttrGoodBase> list, bool bGotoRoomDeInit);

    static readonly Dictionary<Node, EffectClass> mList = [];

    /// <summary>Above 0, the whole object goes back by itself after so many seconds.</summary>
    public float LifeSeconds;

    Node root = null!;

    public static int RegisteredCount => mList.Count;
    protected EntityBase m_Entity { get; private set; } = null!;
    protected float[] args { get; private set; } = [];

    /// <summary>Binds every part of an object to its owner. None where it is missing or registered already.</summary>
    /// <param name="bGotoRoomDeInit">True: it goes back at the next door. False: it comes along.</param>
    public static List<SkillAloneAttrGoodBase>? Add(
        EntityBase entity,
        Node? o,
        bool bGotoRoomDeInit,
        params float[] args
    )
    {
        if (!o.Exists() || mList.ContainsKey(o))
            return null;
        var parts = o.GetAllBelow<SkillAloneAttrGoodBase>(inactiveToo: true);
        mList.Add(o, new EffectClass(parts, bGotoRoomDeInit));
        foreach (var part in parts)
            part.Init(entity, o, args);
        return parts;
    }

    /// <summary>Ends the parts of an object and forgets it; false if it was not registered.</summary>
    public static bool Remove(Node? o)
    {
        if (o == null || !mList.TryGetValue(o, out var entry))
            return false;
        RemoveList(o);
        foreach (var part in entry.list)
            part.DeInit();
        return true;
    }

    /// <summary>Forgets an object without ending its parts.</summary>
    public static void RemoveList(Node o) => mList.Remove(o);

    /// <summary>Ends an object and gives it back to its pool, unless that has happened already.</summary>
    public static void Return(Node? o)
    {
        if (Remove(o))
            GameLogic.EffectCache(o);
    }

    public static void InitData() => mList.Clear();

    public static void DeInitData()
    {
        foreach (var o in mList.Keys.ToArray())
            Return(o);
    }

    public static void OnGotoNextRoom(RoomGenerateBase.Room room)
    {
        foreach (var (o, entry) in mList.ToArray())
            if (entry.bGotoRoomDeInit || o.Gone)
                Return(o);
            else
                entry.list.ForEach(static part => part.OntoNextRoom());
    }

    protected virtual void OnInit() { }

    protected virtual void OnDeInit() { }

    /// <summary>An opponent has touched it, or one of its bullets has.</summary>
    protected virtual void TriggerEnter(EntityBase entity) => Attack(entity, 1);

    /// <summary>Hits with a share of what a shot of the owner's weapon does.</summary>
    protected void Attack(EntityBase entity, float hitratio)
    {
        long attack = m_Entity.m_EntityData.GetAttack(m_Entity.m_Weapon?.m_Data?.Attack ?? UnarmedAttack);
        GameLogic.SendHit_Skill(entity, -(long)(attack * hitratio));
    }

    protected void AttackByArg(EntityBase entity) => Attack(entity, args.Length > 0 ? args[0] : 1);

    /// <summary>Hits with a share of the owner's attack, without what a weapon adds.</summary>
    protected void AttackUnarmed(EntityBase entity, float hitratio) =>
        GameLogic.SendHit_Skill(entity, -(long)(hitratio * m_Entity.m_EntityData.GetAttack(0)));

    protected void ReturnToPool() => Return(root);

    protected sealed override void TriggerEntered(Collider other)
    {
        if (!m_Entity.Exists())
            return;
        if (SkillObjects.OpponentOf(m_Entity, other) is { } opponent)
            TriggerEnter(opponent);
        else if (other.Node.Layer == LayerManager.Bullet && other.Node.GetAbove<BulletBase>() is { } bullet)
            StopBullet(bullet);
    }

    void StopBullet(BulletBase bullet)
    {
        var shooter = bullet.GetEntity();
        if (!bullet.bInit || bullet.Ended || !shooter.Exists() || GameLogic.IsSameTeam(m_Entity, shooter))
            return;
        bullet.BulletDestroy();
        TriggerEnter(shooter);
    }

    void Init(EntityBase entity, Node o, float[] numbers)
    {
        m_Entity = entity;
        root = o;
        args = numbers;
        Node.Active = true;
        if (LifeSeconds > 0)
            Tweens.Sequence(this).Wait(LifeSeconds).Call(ReturnToPool);
        OnInit();
    }

    void DeInit()
    {
        Tweens.Kill(this);
        OnDeInit();
    }

    /// <summary>Goes out for a moment, so that nothing trails across the new room.</summary>
    void OntoNextRoom()
    {
        Tweens.Kill(this);
        foreach (var particles in Node.GetAllBelow<Particles>(inactiveToo: true))
            particles.Clear();
        Node.Active = false;
        Tweens.Sequence(this).Wait(BlinkSeconds).Call(() => Node.Active = true);
    }
}
