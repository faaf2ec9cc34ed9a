using Engine.Objects;
using Kilnheart;
using Workshop;

namespace Tests;

/// <summary>The tutorials that fall due when the menu comes back from a run.</summary>
public class TutorialAfterRunTests : RunPlayer
{
    const int RoomsForWarrior = 12;

    static GuideManager Guide => GameLogic.Hold.Guide;

    [Fact]
    public void The_pointer_leads_to_the_first_find_then_to_the_second_hero_and_frees_the_menu()
    {
        StartInRun();
        var firstWeapon = Save.mEquip.Worn(Heroes.Archer).Single();
        ComeHome();
        Follow(Guide.mEquip);
        Assert.Equal(Heroes.Archer, Save.CurRole);
        Assert.NotSame(firstWeapon, Save.mEquip.Worn(Heroes.Archer).Single());

        Tap(Shown<MainDownCtrl>()[MainPage.Battle].Button);
        game.Play(3);
        Follow(Guide.mEquip);
        Assert.Equal(Heroes.Warrior, Save.CurRole);
        Assert.False(IsOpen(WindowID.WindowID_Guide));
        Assert.True(Finger.Reachable().Count() > 3);
    }

    [Fact]
    public void The_first_find_is_shown_also_to_who_ends_the_program_at_the_result()
    {
        const int FoundBow = 1010102;
        StartInRun();
        Hero.Reborn_DeadEnd();
        WaitFor(WindowID.WindowID_GameOver);

        Start();
        Follow(Guide.mEquip);
        Assert.Equal(FoundBow, Save.mEquip.Worn(Heroes.Archer).Single().EquipID);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void The_pointer_comes_back_after_the_end_of_the_program(int taps)
    {
        StartInRun();
        int firstWeapon = Save.mEquip.Worn(Heroes.Archer).Single().EquipID;
        ComeHome();
        FollowAfterRestart();
        Assert.NotEqual(firstWeapon, Save.mEquip.Worn(Heroes.Archer).Single().EquipID);

        Tap(Shown<MainDownCtrl>()[MainPage.Battle].Button);
        game.Play(3);
        FollowAfterRestart();
        Assert.Equal(Heroes.Warrior, Save.CurRole);

        void FollowAfterRestart()
        {
            for (int tap = 0; tap < taps && Guide.mEquip.process == GuideManager.GuideUIBase.Showing; tap++)
                TapWherePointed();
            Start();
            Follow(Guide.mEquip);
        }
    }

    [Fact]
    public void Of_two_tutorials_the_camps_come_first_and_the_hero_joins_the_next_time()
    {
        StartInRun();
        Save.GetUserInfo().Level = MainDownCtrl.CorpsLevel;
        ComeHome();

        Assert.Equal(GuideManager.GuideUIBase.Showing, Guide.mCamps.process);
        Assert.Equal(GuideManager.GuideUIBase.Started, Guide.mEquip.process);
        Assert.DoesNotContain(Heroes.Warrior, Save.GetHaveRole());
        MenuUnlocks.Grant();
        Assert.Contains(Heroes.Warrior, Save.GetHaveRole());
    }

    [Fact]
    public void After_an_early_end_the_first_find_is_put_on_and_the_pointer_moves_to_the_free_chest()
    {
        StartInRun();
        Run.AddGold(120);
        ComeHome(room: 3);
        Assert.Empty(World.GetAll<GuideNoMaskCtrl>().FindAll(PointsAtShop));

        Follow(Guide.mEquip);
        game.Play(3);
        Assert.Contains(World.GetAll<GuideNoMaskCtrl>(), PointsAtShop);
        Assert.Equal(120, Save.GetScore());
    }

    [Fact]
    public void The_welcome_of_a_new_hero_waits_until_nothing_covers_the_menu()
    {
        StartInRun();
        ComeHome(room: 50);
        game.Play(3);
        Assert.True(IsOpen(WindowID.WindowID_UnlockStage));
        Assert.DoesNotContain(World.GetAll<TipsCtrl>(), tip => tip.Running);

        WindowUI.CloseWindow(WindowID.WindowID_UnlockStage);
        game.Play(1);
        Assert.Single(World.GetAll<TipsCtrl>(), tip => tip.Running);
    }

    [Fact]
    public void A_welcome_that_nobody_has_seen_comes_at_the_next_start()
    {
        StartInRun();
        ComeHome(room: 50);
        WaitFor(WindowID.WindowID_UnlockStage);
        foreach (int welcomes in (int[])[1, 0])
        {
            Start();
            Assert.Equal(welcomes, World.GetAll<TipsCtrl>().Count(static tip => tip.Running));
        }
    }

    [Fact]
    public void The_second_hero_is_welcomed_before_the_lesson_that_leads_to_him()
    {
        StartNamed(static () =>
        {
            SamplePlayer.SkipTutorial();
            Guide.mEquip.process = GuideManager.GuideUIBase.Over;
        });
        Tap(TabOf(MainPage.Shop));
        Save.mStage.InitMaxLevel(RoomsForWarrior);
        Tap(TabOf(MainPage.Battle)); // here no curtain makes the lesson wait
        Assert.Equal(GuideManager.GuideUIBase.Showing, Guide.mEquip.process);
        Assert.Single(World.GetAll<TipsCtrl>(), static tip => tip.Running);
    }

    static bool PointsAtShop(GuideNoMaskCtrl pointer) => pointer.Running && pointer.Node.GetAbove<MainTab>() != null;

    void ComeHome(int room = RoomsForWarrior)
    {
        Run.SetLayer(room);
        Hero.Reborn_DeadEnd();
        for (int pages = 0; pages < 5 && !IsOpen(WindowID.WindowID_Main); pages++)
        {
            TapWhenThere("Button_Close"); // a new level is celebrated before the result can be left
            game.Play(2);
        }
    }

    void Follow(GuideManager.GuideUIBase tutorial)
    {
        for (int taps = 0; taps < 3 && tutorial.process == GuideManager.GuideUIBase.Showing; taps++)
            TapWherePointed();
        Assert.Equal(GuideManager.GuideUIBase.Over, tutorial.process);
    }

    void TapWherePointed()
    {
        Tap(Finger.Reachable().Single(button => button.mType != ButtonCtrl.ButtonType.ButtonCtrl_Static));
        game.Play(1);
    }
}
