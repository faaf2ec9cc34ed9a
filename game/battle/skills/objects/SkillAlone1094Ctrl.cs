/*
 * OnInit hides the vortex and offers it as GameLogic.Skill_Obj; a knocked-back monster then moves
 * it and opens it through SetHiddenOrShow. From then on Frame counts its life and drags whoever is
 * in pulled, while touches and the stay timer deal hits. When curTime reaches args[0], it goes
 * back to its pool.
 */
using Engine.Physics;

namespace Kilnheart;

/// <summary>
/// A vortex that waits unseen until a monster is knocked back, opens there, and drags opponents in. Args: seconds that it
/// stays open, hit ratio.
/// </summary>
public sealed class SkillAlone1094Ctrl : SkillAloneAttrGoodBase
{
    const float HitIntervalSeconds = .5f;
    const float PullSeconds = 1;

    public Node obj_show = null!;

    readonly List<EntityBase> pulled = [];
    SphereCollider cur_collider = null!;
    long attackNum;
    float curTime;
    float stayTime;
    Vector3 Velocity;

    public bool IsOpen => obj_show.Active;

    public void SetHiddenOrShow(bool isShow)
    {
        obj_show.Active = isShow;
        cur_collider.On = isShow;
    }

    protected override void Created() => cur_collider = Get<SphereCollider>()!;

    protected override void OnInit()
    {
        pulled.Clear();
        curTime = 0;
        stayTime = HitIntervalSeconds;
        Velocity = Vector3.Zero;
        attackNum = (long)(args[1] * m_Entity.m_EntityData.GetAttack(0));
        SetHiddenOrShow(false);
        GameLogic.Skill_Obj = this;
    }

    protected override void OnDeInit()
    {
        pulled.Clear();
        // Another vortex may have taken the slot since, and must keep it.
        if (GameLogic.Skill_Obj == this)
            GameLogic.Skill_Obj = null;
    }

    protected override void TriggerEnter(EntityBase entity)
    {
        // The base also passes in the shooter of a bullet stopped here, so a victim can be pulled
        // from afar. The check keeps a second touch from pulling it twice a frame.
        if (!pulled.Contains(entity))
            pulled.Add(entity);
        GameLogic.SendHit_Skill(entity, -attackNum);
    }

    protected override void TriggerStays(Collider other)
    {
        if (stayTime > 0 || SkillObjects.OpponentOf(m_Entity, other) is not { } opponent)
            return;
        stayTime = HitIntervalSeconds;
        GameLogic.SendHit_Skill(opponent, -attackNum);
    }

    protected override void Frame()
    {
        // Time runs only while it is open, so waiting uses up none of args[0].
        if (!IsOpen)
            return;
        curTime += Updater.delta;
        stayTime -= Updater.delta;
        if (curTime >= args[0])
            ReturnToPool();
        // Once ReturnToPool has ended this part, OnDeInit has emptied the list and nobody is
        // pulled.
        foreach (var entity in pulled)
            if (entity.IsAlive())
                Pull(entity);
    }

    /// <summary>A critically damped spring; walls and stones still hold the victim back.</summary>
    void Pull(EntityBase entity)
    {
        const float Frequency = 2 / PullSeconds;
        var way = (Node.Position - entity.position) with { Y = 0 };
        Velocity += (Frequency * Frequency * way - 2 * Frequency * Velocity) * Updater.delta;
        entity.SetPositionBy(Velocity * Updater.delta);
    }
}
