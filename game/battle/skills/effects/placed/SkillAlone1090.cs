namespace Kilnheart;

/// <summary>
/// Soul pot: an orb makes the actor invincible until it bursts. Args: its share of health, the name of its object, hit
/// ratio, seconds until the next.
/// </summary>
public sealed class SkillAlone1090 : SkillAloneDefenceBase
{
    float hp;
    string text = "";
    int attack;
    Node? obj;
    SkillAlone1090Ctrl orb = null!;

    protected override bool IsSpent => orb.HasBurst;

    protected override void OnInstall()
    {
        ExpectArgs(4);
        hp = FloatArg(0);
        text = TextArg(1);
        attack = IntArg(2);
        StartDefending(IntArg(3));
    }

    protected override void CreateDefence()
    {
        obj = TakeRegistered(text, attack, hp);
        orb = obj.GetBelow<SkillAlone1090Ctrl>()!;
        m_Entity.AddNewRotateAttribute(obj);
    }

    protected override void RemoveDefence()
    {
        SkillAloneAttrGoodBase.Remove(obj);
        m_Entity.RemoveRotateAttribute(obj);
    }
}
