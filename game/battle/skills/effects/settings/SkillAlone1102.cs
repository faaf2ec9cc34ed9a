/*
 * Parses the current hero's argument into GameLogic's shared settings for special shots, then
 * switches them on; uninstalling clears only the switch.
 */
namespace Kilnheart;

/// <summary>
/// And four!: every fourth attack is special. Args, one for each hero: "bullet,factor", "bullet", "bullet,count",
/// "bullet,count".
/// </summary>
public sealed class SkillAlone1102 : SkillAloneBase
{
    protected override void OnInstall()
    {
        int role = LocalSave.Instance.CurRole;
        if (Heroes.Has(role))
            ReadShot(role);
        GameLogic.RoleCanSpecial = true;
    }

    protected override void OnUninstall() => GameLogic.RoleCanSpecial = false;

    void ReadShot(int role)
    {
        int index = Heroes.IndexOf(role);
        if (role == Heroes.Archer)
            Debugger.Log("m_SkillData" + TextArg(index));
        int[] numbers = Array.ConvertAll(TextArg(index).Split(','), int.Parse);
        // Only the Warrior may give the bullet alone; this throws before any setting is written.
        if (role != Heroes.Warrior && numbers.Length < 2)
            throw BadArgument($"args[{index}] is invalid.");
        GameLogic.SpecialBulletId = numbers[0];
        // For the Archer the second number is no count: "7,2" gives bullet 7, count 1 and
        // AttackDamageNum 2.
        GameLogic.SpecialBulletNum = role is Heroes.Archer or Heroes.Warrior ? 1 : numbers[1];
        if (role == Heroes.Archer)
            GameLogic.AttackDamageNum = numbers[1];
    }
}
