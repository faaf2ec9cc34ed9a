namespace Kilnheart;

public static partial class BattleLogic
{
    static SkillAlone1094Ctrl? vortex;

    extension(GameLogic)
    {
        /// <summary>The vortex that opens at the next monster that is knocked back.</summary>
        public static SkillAlone1094Ctrl? Skill_Obj
        {
            get => vortex.Exists() ? vortex : null;
            set => vortex = value;
        }

        /// <summary>Puts back all that skills set for the whole battle, so that no run inherits it.</summary>
        public static void ForgetSkills()
        {
            SkillAloneAttrGoodBase.InitData();
            vortex = null;
            GameLogic.SetDamageFixed(0, 0, 0);
            GameLogic.SetMeleeDamageFixed(0, 0, 0);
            GameLogic.RoleCanSpecial = false;
            GameLogic.RoleCanCreatSpecial = false;
            GameLogic.AttackNum = 0;
            GameLogic.canZhuiZong = false;
            GameLogic.PetCanSpecialBuff = false;
        }
    }
}
