using Engine.Objects;
using Engine.Text;
using Kilnheart;
using TableTool;
using Workshop;
using static Kilnheart.WindowID;
using static TableTool.Drop_DropModel;

namespace Tests;

/// <summary>How far the player has come, whichever chapter and difficulty the menu shows.</summary>
public sealed class ProgressTests : RunPlayer
{
    [Fact]
    public void A_look_at_another_chapter_or_difficulty_changes_no_price_no_pay_and_closes_no_camp()
    {
        StartNamed(static () => SamplePlayer.Rich.Become());
        var chestDrop = DiamondChest.Large.SingleDrop;
        int price = DiamondChest.Normal.Prices[^1];
        int idlePay = IdleIncome.GoldPerMinute;
        int openCamps = OpenCamps();

        BattleModuleData.Level_CurrentStage = 1;
        Assert.Equal(idlePay, IdleIncome.GoldPerMinute);

        GameLauncher.Instance.curLevelModel = LevelModel.Hero;
        Assert.Equal(1, Save.Stage_GetStage());
        Assert.Equal(chestDrop, DiamondChest.Large.SingleDrop);
        Assert.Equal(price, DiamondChest.Normal.Prices[^1]);
        Assert.Equal(idlePay, IdleIncome.GoldPerMinute);
        Assert.Equal(openCamps, OpenCamps());

        static int OpenCamps() => Save.mCampData.mList.Values.Count(static camp => camp.isUnLock);
    }

    [Fact]
    public void A_trial_plays_the_chapter_of_the_hero_run_and_leaves_the_chosen_ones_alone()
    {
        const int Chosen = 3;
        StartNamed(static () => SamplePlayer.Mid.Become());
        BattleModuleData.Level_CurrentStage = Chosen;
        GameLauncher.Instance.curLevelModel = LevelModel.Hero;
        Chapters.OnClickPlay();
        WaitFor(WindowID_FirstAd);
        Tap("Button_Refuse");
        Tap("Button_Pause");
        Tap("Button_Achieve");
        Tap(World.GetAll<BattleAchieveOneCtrl>().Find(static row => row.Running)?.mButton);
        Tap("Button_Sure");
        Assert.True(game.PlayUntil(static () => Run.Challenge_ismainchallenge && GameLogic.InGame, 5));
        Assert.Equal(1, BattleModuleData.Level_CurrentStage);

        TapWhenThere("Button_Pause");
        Tap("Button_Home");
        Tap("Button_Sure");
        WaitFor(WindowID_Main);
        Assert.Equal(Chosen, BattleModuleData.Level_CurrentStage);
    }

    [Fact]
    public void Hero_difficulty_opens_by_the_chapter_that_was_reached()
    {
        StartNamed(static () => SamplePlayer.Mid.Become());
        BattleModuleData.Level_CurrentStage = 1;
        GameLauncher.Instance.curLevelModel = LevelModel.Hero;
        Chapters.OnClickPlay();
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID_Battle), 5));
    }

    // ---- what the first find has opened

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Equipment_and_chests_stay_open_for_a_player_with_a_single_piece(bool isSavedByAnEarlierBuild)
    {
        const int Hat = 1030201;
        StartNamed();
        Assert.True(Shown<MainDownCtrl>().GetLock(MainPage.Equip));
        Save.AddProp(new DropData(PropType.eEquip, Hat, 1));
        Save.Equip_Remove(Save.GetHaveEquips(haveWear: false).Single().UniqueID);
        if (isSavedByAnEarlierBuild)
        {
            Save.mGuideData.SetEquipProcess(GuideManager.GuideUIBase.NotStarted);
            Save.SaveExtra.SetGuideDeadProcess(1); // the first run has paid its bow
        }

        Start(static () => Save.UsserInfo_SetTimeBoxCount(DiamondChest.Normal.Type, 0));
        Assert.False(Shown<MainDownCtrl>().GetLock(MainPage.Equip));
        Open(WindowID_Shop);
        Assert.NotNull(World.Get<ShopOneDiamondBox>());
    }

    [Fact]
    public void Chests_are_open_for_who_owns_the_weapons_of_two_heroes()
    {
        StartNamed(static () =>
        {
            Save.UsserInfo_SetTimeBoxCount(DiamondChest.Normal.Type, 0);
            Save.SetTimeBoxTime(DiamondChest.Normal.Type, 0);
            Save.SetUserHaveRole($"{Heroes.Warrior}");
        });
        Open(WindowID_Shop);
        Assert.NotNull(World.Get<ShopOneDiamondBox>());
    }

    [Fact]
    public void Who_falls_in_the_tutorial_begins_it_anew()
    {
        StartNamed();
        EnterRun();
        string first = Hint();
        Hero.TriggerDoor();
        game.Play(3);
        Assert.NotEqual(first, Hint());
        Hero.Reborn_DeadEnd();
        TapWhenThere("Button_Close");
        WaitFor(WindowID_Main);
        WaitUntilClosed(WindowID_BattleLoad);

        EnterRun();
        Assert.Equal(first, Hint());

        static string Hint() => World.GetAll<TextView>().Find(static text => text.Node.Name == "text_content")!.Text;
    }
}
