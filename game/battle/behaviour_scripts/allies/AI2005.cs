namespace Kilnheart;

/// <summary>Glim, the lantern fish: a flying pet with a skill of its own.</summary>
public sealed class AI2005 : AIBabyBase
{
    const int OwnSkill = 1100012;

    protected override void OnInit()
    {
        m_Entity.AddSkill(OwnSkill);
        base.OnInit();
    }
}
