namespace Kilnheart;

/// <summary>
/// Every fourth attack is special. Args, one for each hero: "bullet,factor", "bullet", "bullet,count",
/// "bullet,count".
/// </summary>
public sealed class SkillAlone1102 : SkillAloneBase
{
    const int Archer = 1001;
    const int Warrior = 1002;
    const int Thief = 1004;

    protected override void OnInstall()
    {
        int role = LocalSave.Instance.CurRole;
        if (role is >= Archer and <= Thief)
            ReadShot(role);
        GameLogic.RoleCanSpecial = true;
    }

    protected override void OnUninstall() => GameLogic.RoleCanSpecial = false;

    void ReadShot(int role)
    {
        int[] numbers = Array.ConvertAll(TextArg(role - Archer).Split(','), int.Parse);
        if (role != Warrior && numbers.Length < 2)
            throw BadArgument($"args[{role - Archer}] is invalid.");
        GameLogic.SpecialBulletId = numbers[0];
        GameLogic.SpecialBulletNum = role is Archer or Warrior ? 1 : numbers[1];
        if (role == Archer)
            GameLogic.AttackDamageNum = numbers[1];
    }
}
