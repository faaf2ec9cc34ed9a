using Engine.Physics;

namespace Kilnheart;

/// <summary>An area that keeps its effect's debuffs fresh on every opponent inside, for as long as it lives.</summary>
public class SkillAloneGoodCtrlBase : PauseObject
{
    /// <summary>Called when its time is up.</summary>
    public Action<SkillAloneGoodCtrlBase>? OnGoodDeInit;

    readonly List<EntityBase> mList = [];
    EntityBase? m_Entity;
    int[] debuffs = [];
    float time;
    double starttime;

    /// <summary>From 0 when it is laid to 1 when it goes.</summary>
    protected float LifeShare => Clock.Since(starttime) / time;

    public void Init(EntityBase entity, SkillAloneBase alone, float seconds)
    {
        m_Entity = entity;
        debuffs = alone.m_Data.DeBuffs;
        time = seconds;
        starttime = Updater.AliveTime;
        mList.Clear();
        OnInit();
    }

    public void DeInit() => GameLogic.EffectCache(Node);

    protected virtual void OnInit() { }

    protected virtual bool CanHitEntity(EntityBase target) => true;

    protected override void UpdateProcess()
    {
        for (int i = 0; i < mList.Count; i++)
            foreach (int debuff in debuffs)
                GameLogic.SendBuff(mList[i], m_Entity, debuff);
        if (LifeShare <= 1)
            return;
        DeInit();
        OnGoodDeInit?.Invoke(this);
    }

    protected override void TriggerEntered(Collider other)
    {
        if (SkillObjects.OpponentOf(m_Entity, other) is { } opponent && CanHitEntity(opponent))
            mList.Add(opponent);
    }

    protected override void TriggerLeft(Collider other)
    {
        if (EntityManager.GetEntityByChild(other.Node) is { } actor)
            mList.Remove(actor);
    }
}
