namespace Kilnheart;

// The runs of the idle page. They have no battle window, and their heroes come with fixed skills.
// No curtain hides their set-up, so it comes in parts that each fit into a picture.
public sealed partial class ReleaseModeManager
{
    const float AssistOffset = 2;

    static readonly Dictionary<int, int[]> idleSkills = new()
    {
        [Heroes.Archer] = [1000001, 1000003, 1000026, 1000008, 1400018],
        [Heroes.Warrior] = [1000025, 1000008, 1400018, 1000005],
        [Heroes.Mage] = [1000021, 1000022, 1000023, 1000024, 1400018],
        [Heroes.Thief] = [1400018, 1000028, 1000008, 1000001],
    };

    /// <summary>Sets up the battle that plays itself.</summary>
    public IEnumerable<Wait> InitForHangUp() => InitIdleRun(steered: false);

    /// <summary>Sets up the idle page's challenge, in which the player steers.</summary>
    public IEnumerable<Wait> InitForHangUpChallenge() => InitIdleRun(steered: true);

    /// <summary>A second hero drops in to help. It finds its own way; stick and camera stay with the player's.</summary>
    public void CreatePlayerForAssist(int role)
    {
        var leader = GameLogic.Self!;
        var hero = CreateHero(role);
        ChooseSkillByRoleId(hero, role);
        GameLogic.Entities.SetSelf(leader);
        hero.m_MoveCtrl.RemoveJoyEvent();
        hero.m_AttackCtrl.RemoveJoyEvent();
        hero.SetPosition(hero.position with { X = AssistOffset });
        startdrop(hero);
    }

    IEnumerable<Wait> InitIdleRun(bool steered)
    {
        Prepare();
        yield return IdleBattle.NextPicture;
        GameLogic.SelfAttribute.Init();
        yield return IdleBattle.NextPicture;
        var hero = CreateHero(Save.CurRole);
        yield return IdleBattle.NextPicture;
        AddPowersOfRole(hero);
        yield return IdleBattle.NextPicture;
        ChooseSkillByRoleId(hero, Save.CurRole);
        Save.BattleIn_Restore();
        if (steered)
        {
            CameraControlM.Instance.ResetCameraPosition();
            CreateJoy();
        }
        yield return IdleBattle.NextPicture;
        SwitchMode();
        startdrop(hero);
    }

    static void ChooseSkillByRoleId(EntityHero hero, int role)
    {
        foreach (int skill in idleSkills.GetValueOrDefault(role, []))
        {
            hero.LearnSkill(skill);
            Save.BattleIn_UpdateLearnSkill(skill);
            hero.AddSkill(skill);
        }
    }
}
