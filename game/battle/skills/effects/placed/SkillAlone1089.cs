namespace Kilnheart;

/// <summary>
/// Wrecking balls: balls come out on one clock and go in on another. Args: the name of their object, interval out,
/// interval in, which is their hit ratio too.
/// </summary>
public sealed class SkillAlone1089 : SkillAloneBase
{
    string text = "";
    float time;
    Node? obj;

    protected override void OnInstall()
    {
        text = TextArg(0);
        float cd = IntervalArg(1);
        time = IntervalArg(2);

        // On the same beat they go in first, and so come out again at once.
        Every(time, GoIn);
        Every(cd, ComeOut);
    }

    protected override void OnUninstall() => GoIn();

    void ComeOut()
    {
        if (obj != null)
            return;
        obj = TakeRegistered(text, time);
        m_Entity.AddNewRotateAttribute(obj);
    }

    void GoIn()
    {
        SkillAloneAttrGoodBase.Remove(obj);
        m_Entity.RemoveRotateAttribute(obj);
        obj = null;
    }
}
