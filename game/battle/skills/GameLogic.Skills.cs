namespace Kilnheart;

public static partial class GameLogic
{
    /// <summary>The vortex that opens at the next monster that is knocked back.</summary>
    public static SkillAlone1094Ctrl? Skill_Obj
    {
        get => field.Exists() ? field : null;
        set;
    }

    /// <summary>Puts back all that skills set for the whole battle, so that no run inherits it.</summary>
    public static void ForgetSkills()
    {
        SkillAloneAttrGoodBase.InitData();
        Skill_Obj = null;
        SetDamageFixed(0, 0, 0);
        SetMeleeDamageFixed(0, 0, 0);
        RoleCanSpecial = false;
        RoleCanCreatSpecial = false;
        AttackNum = 0;
        canZhuiZong = false;
        PetCanSpecialBuff = false;
    }
}
