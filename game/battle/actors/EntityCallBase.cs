namespace Kilnheart;

/// <summary>Every actor but a hero: it may have been summoned by another, and a behaviour drives it.</summary>
public class EntityCallBase : EntityBase
{
    /// <summary>A behaviour that the template carries. Where there is one, it replaces the class "AI" + id.</summary>
    public List<ActionBasic.ActionEditBase> actionArry = [];

    public EntityBase? m_Parent { get; private set; }
    public AIBase? m_AIBase { get; private set; }

    public void SetParent(EntityBase? parent) => m_Parent = parent;

    public EntityBase? GetParent() => m_Parent;

    public AIBase? GetAI() => m_AIBase;

    public override void RemoveMove() => m_AIBase?.RemoveMove();

    protected override void OnCreateModel()
    {
        if (actionArry.Count > 0)
        {
            var stored = new AIDigitial();
            stored.SetEditAI(actionArry);
            m_AIBase = stored;
        }
        else
            m_AIBase = Names.Make<AIBase>("AI" + ClassID);
        m_AIBase?.SetEntity(this);
        m_AIBase?.Init();
    }

    protected override void OnDeadBefore()
    {
        base.OnDeadBefore();
        SetCollider(false);
        m_AIBase?.DeadBefore();
    }

    protected override void OnDeInitLogic()
    {
        if (m_Parent is EntityMonsterBase { Gone: false, m_AIBase: { } summoner })
            summoner.RemoveCall(ClassID, position);
        m_AIBase?.DeInit();
        m_AIBase = null;
    }
}
