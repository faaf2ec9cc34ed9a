namespace Kilnheart;

// The runs of the idle page. They have no battle window, and their heroes come with fixed skills.
public sealed partial class ReleaseModeManager
{
    const float AssistOffset = 2;

    static readonly Dictionary<int, int[]> idleSkills = new()
    {
        [1001] = [1000001, 1000003, 1000026, 1000008, 1400018],
        [1002] = [1000025, 1000008, 1400018, 1000005],
        [1003] = [1000021, 1000022, 1000023, 1000024, 1400018],
        [1004] = [1400018, 1000028, 1000008, 1000001],
    };

    /// <summary>Sets up the battle that plays itself.</summary>
    public void InitForHangUp() => InitIdleRun(steered: false);

    /// <summary>Sets up the idle page's challenge, in which the player steers.</summary>
    public void InitForHangUpChallenge() => InitIdleRun(steered: true);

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

    void InitIdleRun(bool steered)
    {
        Prepare();
        var hero = CreatePlayer();
        ChooseSkillByRoleId(hero, Save.CurRole);
        Save.BattleIn_Restore();
        if (steered)
        {
            CameraControlM.Instance.ResetCameraPosition();
            CreateJoy();
        }
        SwitchMode();
        startdrop(hero);

        var idle = HangUpManager.Instance;
        if (!idle.GetResetAssistHero() && idle.HaveAssistHero())
            idle.CreateAssitHero(idle.chooseAssistRoleId);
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
