using System.Numerics;
using Engine.Input;
using Kilnheart;
using TableTool;

namespace Tests;

public sealed class GuardFightTests : RunPlayer
{
    [Fact]
    public void A_restart_keeps_the_beaten_waves_and_the_clock_and_the_result_pays_once()
    {
        const int Contribution = 16;
        StartNamed(static () =>
        {
            Workshop.SamplePlayer.Mid.Become();
            GameLogic.Hold.Guide.bSkillNeedGuide = false; // its lesson would stop the fight
        });
        GameLogic.PlayBattleChallenge();
        BeatWave(1);
        BeatWave(2);
        int seconds = Run.Challenge_UseTime();

        Resume();
        Assert.Equal(GameMode.eChallenge103, Run.GetMode());
        Assert.InRange(Run.Challenge_UseTime(), seconds - 1, seconds + 4);
        for (int wave = 3; wave <= 5; wave++)
            BeatWave(wave);
        float earnedBefore = Run.GetEarnedGold();
        long gold = Save.GetGold();
        BeatWave(6);
        WaitFor(WindowID.WindowID_GameOver);
        Assert.True(Run.Win);
        Assert.True(Save.GetGold() > gold + earnedBefore, "The last wave's gold still lay in the room.");
        int shown = Shown<GameOverChallengeCtrl>()
            .Rewards.Rewards.Single(one => one is { type: PropType.eCamp, id: Contribution })
            .count;
        Assert.InRange(shown, 6 * 50, 6 * 99);

        Start();
        Assert.False(IsOpen(WindowID.WindowID_CheckBattleIn));
        Assert.Equal(shown, Camps.Goods.GetCurrencyNum(Contribution));
    }

    [Fact]
    public void A_heart_that_was_eaten_in_a_wave_heals_once_also_when_the_wave_is_played_again()
    {
        KeepLevel();
        StartGuardFight();
        BeatWave(1);
        WaitForEnemies();
        Run.Drop([new(FoodType.eHP, FoodOneType.eHP0020, 0)]);
        Run.PickUpRest(Hero);

        Resume();
        Assert.True(Run.IsHeartEaten());
        Assert.False(Run.IsHeartEaten());
        Resume();
        BeatWave(2);
        WaitForEnemies();
        Assert.False(Run.IsHeartEaten());
    }

    [Fact]
    public void Coins_that_are_still_on_their_way_when_the_next_wave_comes_count_once()
    {
        KeepLevel();
        StartGuardFight();
        BeatWave(1);
        Run.Drop([new(FoodType.eGold, 700)]);
        float gold = Run.GetEarnedGold();
        WaitForEnemies();
        Run.PickUpRest(Hero);

        Resume();
        Assert.Equal(gold, Run.GetEarnedGold());
    }

    [Fact]
    public void The_clock_of_a_skill_choice_stands_while_the_pause_lies_over_it()
    {
        StartGuardFight();
        WaitForEnemies();
        GainLevels(1);
        WaitFor(WindowID.WindowID_ChooseSkill);
        game.Leave();
        game.Return();
        Assert.True(IsOpen(WindowID.WindowID_Pause));
        game.Play(6);

        Assert.True(IsOpen(WindowID.WindowID_ChooseSkill));
    }

    [Fact]
    public void Coins_of_a_beaten_wave_are_paid_once_also_after_two_restarts()
    {
        StartGuardFight();
        BeatWave(1);
        Run.Drop([new(FoodType.eGold, 7)]);
        float earned = Run.GetEarnedGold();
        for (int restart = 0; restart < 2; restart++)
        {
            Resume();
            game.Play(.5f);
            Assert.Equal(earned, Run.GetEarnedGold(), tolerance: .01f);
        }
    }

    [Fact]
    public void A_guard_fight_leads_back_to_the_camp()
    {
        StartGuardFight();
        Assert.True(game.PlayUntil(() => IsPlaying, 10));
        GameOverModuleMediator.ReturnToMenu();
        WaitFor(WindowID.WindowID_Main);
        Assert.Equal(MainPage.Camp, Shown<MainUICtrl>().CurrentPage);
    }

    [Fact]
    public void A_timed_skill_choice_waits_for_a_hand_that_clicks_on_and_on()
    {
        const int Countdown = 5;
        KeepLevel();
        StartGuardFight();
        WaitForEnemies();
        ChooseSkillProxy.Open(ChooseSkillProxy.ChooseSkillType.eLevel);
        game.Play(1);
        var spot = Shown<ChooseSkillUICtrl>().btn_sure.Node.ToWorldPoint(default).AsVector2();
        for (int click = 0; click < 8 * Countdown; click++)
        {
            Controls.Tap(spot);
            game.Play(.2f);
        }
        Assert.True(IsOpen(WindowID.WindowID_ChooseSkill));

        game.Play(Countdown + 1);
        Assert.False(IsOpen(WindowID.WindowID_ChooseSkill));
    }

    static bool HasEnemies() => GameLogic.Self != null && GameLogic.Entities.GetActiveEntityCount() > 0;

    void StartGuardFight()
    {
        StartNamed(static () => Workshop.SamplePlayer.Mid.Become());
        GameLogic.PlayBattleChallenge();
    }

    void WaitForEnemies() => Assert.True(game.PlayUntil(HasEnemies, 15));

    void BeatWave(int wave)
    {
        while (!HasEnemies())
        {
            Assert.True(game.PlayUntil(static () => HasEnemies() || IsOpen(WindowID.WindowID_ChooseSkill), 15));
            if (IsOpen(WindowID.WindowID_ChooseSkill))
                ChooseSkill();
        }
        Assert.Equal(wave, GameLogic.Map.CurrentWave);
        // Those that split leave pieces behind.
        while (HasEnemies())
        {
            foreach (var monster in GameLogic.Entities.GetEntities().ToList())
                monster.ChangeHP(Hero, -monster.m_EntityData.CurrentHP);
            game.Play(.5f);
        }
    }
}
