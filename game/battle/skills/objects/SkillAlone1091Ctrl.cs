namespace Kilnheart;

/// <summary>A shield that takes a number of touches, and goes dark with the next. Args: that number.</summary>
public sealed class SkillAlone1091Ctrl : SkillAloneAttrGoodBase
{
    public Node obj_Invincible = null!;

    int attackNum;

    public bool IsSpent => !obj_Invincible.Active;

    protected override void OnInit()
    {
        obj_Invincible.Active = true;
        attackNum = (int)args[0];
    }

    protected override void TriggerEnter(EntityBase entity)
    {
        if (attackNum >= 1)
        {
            Debugger.Log("attackNum" + attackNum);
            attackNum--;
            return;
        }
        obj_Invincible.Active = false;
        entity.PlayHittedSound();
    }
}
