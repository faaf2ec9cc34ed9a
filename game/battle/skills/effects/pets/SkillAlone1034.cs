namespace Kilnheart;

/// <summary>Lost helmet: an ally that circles the actor.</summary>
public sealed class SkillAlone1034 : SkillAlonePartBase
{
    const float Spread = 2;

    protected override void OnDeadAction(EntityBase deadentity, EntityPartBodyBase partbody)
    {
        partbody.SetPosition(m_Entity.position + RandomOffset(Spread));
        m_Entity.AddRotateFollow(partbody);
    }
}
