namespace Kilnheart;

/// <summary>
/// At a kill, an ally may come. Args: "CallID + id", "Time + milliseconds", "Weight + percent", and attributes for the
/// ally. The chance stays for the rest of the actor's life.
/// </summary>
public abstract class SkillAlonePartBase : SkillAloneBase
{
    readonly List<Goods_goods.GoodData> mAttrs = [];
    int partid;
    float time;
    int weight = 1;

    protected override void OnInstall()
    {
        for (int i = 0; i < m_SkillData.Args.Length; i++)
            Excute(AttributeArg(i));
        if (partid == 0)
            throw BadArgument("names no CallID.");
        Data.AddDeadCall(new DeadCallData(partid, DeadAction, weight));
    }

    /// <summary>The ally stands where the monster died.</summary>
    protected virtual void OnDeadAction(EntityBase deadentity, EntityPartBodyBase partbody) { }

    void Excute(Goods_goods.GoodData entry)
    {
        switch (entry.goodType)
        {
            case "CallID":
                partid = (int)entry.value;
                break;
            case "Time":
                time = entry.value / 1000f;
                break;
            case "Weight":
                weight = (int)entry.value;
                break;
            default:
                mAttrs.Add(entry);
                break;
        }
    }

    void DeadAction(EntityBase dead)
    {
        if (!dead.Exists() || m_Entity.CreatePartBody(partid, dead.position with { Y = 0 }, time) is not { } ally)
            return;
        ally.SetEntityType(EntityType.PartBody);
        OnDeadAction(dead, ally);
        mAttrs.ForEach(ally.m_EntityData.ExcuteAttributes);
    }
}
