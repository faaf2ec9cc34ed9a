namespace Kilnheart;

/// <summary>Two balls circle the actor. Args: the name of their object, hit ratio, buff.</summary>
public sealed class SkillAlone1016 : SkillAloneBase
{
    Node? obj;

    protected override void OnInstall()
    {
        obj = TakeRegistered(TextArg(0), FloatArg(1), FloatArg(2));
        m_Entity.AddNewRotateAttribute(obj);
    }

    protected override void OnUninstall()
    {
        SkillAloneAttrGoodBase.Remove(obj);
        m_Entity.RemoveRotateAttribute(obj);
    }
}
