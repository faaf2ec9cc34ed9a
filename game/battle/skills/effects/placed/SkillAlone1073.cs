namespace Kilnheart;

/// <summary>
/// Clock hand: swords circle close to the actor. Args: the name of their object, and its two numbers.
/// </summary>
public sealed class SkillAlone1073 : SkillAloneBase
{
    Node? obj;

    protected override void OnInstall()
    {
        obj = TakeRegistered(TextArg(0), FloatArg(1), IntArg(2));
        m_Entity.AddNewRotateSword(obj);
    }

    protected override void OnUninstall()
    {
        SkillAloneAttrGoodBase.Remove(obj);
        m_Entity.RemoveRotateSword(obj);
    }
}
