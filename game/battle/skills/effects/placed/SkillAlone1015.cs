/*
 * Takes the object named by its ClassID, ties its parts to the actor and lends it as a rotating
 * shield until uninstall.
 */
namespace Kilnheart;

/// <summary>Merry-go-round: shields circle the actor, and stop bullets.</summary>
public sealed class SkillAlone1015 : SkillAloneBase
{
    Node? obj;

    protected override void OnInstall()
    {
        obj = SkillObjects.Take($"{ClassID}");
        // Inactive pieces get their parent too.
        foreach (var piece in obj.GetAllBelow<EntityParentBase>(inactiveToo: true))
            piece.SetEntityParent(m_Entity);
        m_Entity.AddNewRotateShield(obj);
    }

    protected override void OnUninstall() => m_Entity.RemoveRotateShield(obj);
}
