using Engine.Assets;

namespace Kilnheart;

/// <summary>
/// A skill effect, found by the name "SkillAlone" + id. The clocks and room listeners that it starts here run in game
/// time, and end with it.
/// </summary>
[FoundByName]
public abstract class SkillAloneBase : AttributeCtrlBase
{
    const float PetSpread = 2;

    Action? stop;

    /// <summary>The template that bears the name of its class.</summary>
    public string ObjectPath => field ??= SkillObjects.Folder + ClassName;

    /// <summary>Where its shots start.</summary>
    protected Vector3 Muzzle => m_Entity.position + Vector3.UnitY;
    protected float Facing => m_Entity.eulerAngles.Y;

    /// <summary>A pet's object near the actor, yet to be set up; none where the actor, its row or the template is missing.</summary>
    public EntityBabyBase? CreateBaby(int babyID)
    {
        if (!m_Entity.Exists() || !EntityBase.IsKnown(babyID))
            return null;
        if (Template.Make("Game/Baby/BabyNode" + babyID, GameNode.m_Battle) is not { } node)
            return null;
        node.LocalPosition = GameLogic.Map.KeepInRoom(m_Entity.position.AtHeight(0) + RandomOffset(PetSpread));
        return node.Get<EntityBabyBase>();
    }

    /// <summary>The damage that a text stands for: "Attack + 30" is 30, "Attack% + 1.5" is 1.5 times the base attack.</summary>
    public static long GetAttack(EntityBase? entity, string text) => GetAttack(entity, Goods_goods.GetGoodData(text));

    public static long GetAttack(EntityBase? entity, Goods_goods.GoodData entry) =>
        entry.goodType switch
        {
            "Attack" => entry.value,
            "Attack%" when entity.Exists() => entity.m_EntityData.GetAttackBase() * entry.value / 100,
            _ => 0,
        };

    protected static Vector3 RandomOffset(float most) =>
        new(GameLogic.Random(-most, most), 0, GameLogic.Random(-most, most));

    /// <summary>A share of the actor's base attack, rounded up.</summary>
    protected long ShareOfAttack(float ratio) => MathQel.CeilToInt(ratio * Data.GetAttackBase());

    protected EntityBase? NearestOpponent(float range) =>
        GameLogic.Entities.GetNearEntity(m_Entity, range, sameteam: false);

    /// <summary>A bullet that carries only the actor's attack; none while the actor is silenced.</summary>
    protected BulletBase? Shoot(int bulletId, Vector3 from, float heading) =>
        GameLogic.Release.Bullet.CreateBullet(m_Entity, bulletId, from, heading);

    /// <summary>The same, also while the actor is silenced.</summary>
    protected BulletBase? ShootAlways(int bulletId, Vector3 from, float heading) =>
        GameLogic.Release.Bullet.CreateBulletInternal(m_Entity, bulletId, from, heading, clear: true);

    /// <summary>Puts the object of its class's name on the ground.</summary>
    protected Node? Place(Vector3 position)
    {
        var placed = GameLogic.EffectGet(ObjectPath);
        placed?.Position = position with { Y = 0 };
        return placed;
    }

    /// <summary>An object that fights for the actor, and comes along through the doors.</summary>
    protected Node TakeRegistered(string name, params float[] args)
    {
        var taken = SkillObjects.Take(name);
        SkillAloneAttrGoodBase.Add(m_Entity, taken, bGotoRoomDeInit: false, args);
        return taken;
    }

    /// <summary>For effects that only a pet can have.</summary>
    protected EntityBase OwnerOfPet() =>
        (m_Entity as EntityBabyBase)?.GetParent()
        ?? throw new FormatException($"entity : {m_Entity.ClassID} is not a baby.");

    protected void Every(float seconds, Action tick)
    {
        long clock = TimeClock.Register(ClassName, seconds, tick);
        stop += () => TimeClock.Unregister(clock);
    }

    protected void EveryFrame(Action<float> update)
    {
        Updater.AddUpdate(ClassName, update);
        stop += () => Updater.RemoveUpdate(ClassName, update);
    }

    protected void AtEveryDoor(Action<RoomGenerateBase.Room> entered)
    {
        var mode = GameLogic.Release.Mode;
        mode.OnGotoNextRoom += entered;
        stop += () => mode.OnGotoNextRoom -= entered;
    }

    /// <summary>Calls once after some seconds, unless the effect ends before.</summary>
    protected void After(float seconds, Action call) => Tweens.Sequence(this).Wait(seconds).Call(call);

    private protected sealed override void StopListening()
    {
        stop?.Invoke();
        stop = null;
        Tweens.Kill(this);
    }
}
