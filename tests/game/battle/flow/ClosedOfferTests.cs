using Engine.Objects;
using Kilnheart;
using Workshop;
using static Kilnheart.WindowID;

namespace Tests;

/// <summary>Whoever closes the game beside somebody who gives or sells in a run has in the end what he would have had anyway.</summary>
public sealed class ClosedOfferTests : RunPlayer
{
    const int FramesBetweenTaps = 40;
    const int FramesOfAnOffer = 25 * 60;
    const int OneMoreTurnOfTheWheel = 1100111;

    /// <summary>The first that can be reached is tapped.</summary>
    static readonly string[] buttons =
    [
        "btn_sure",
        "buttonok",
        "btn_buy",
        "Button_Start",
        "Button_Close",
        "Button_Cancel",
    ];

    int piecesBefore;

    [Theory]
    [InlineData(GoodsId.Angel, WindowID_EventAngel)]
    [InlineData(9002, WindowID_GameTurnTable)]
    [InlineData(GoodsId.MysticShop, WindowID_EventBlackShop)]
    [InlineData(9006, WindowID_EventRewardTurn)]
    [InlineData(9007, WindowID_EventAdTurnTable)]
    [InlineData(GoodsId.Demon, WindowID_EventDemon)]
    [InlineData(GoodsId.GoldWheel, WindowID_EventFirstGold)]
    public void An_offer_takes_and_gives_once_whenever_the_game_is_closed(int visitor, WindowID window)
    {
        Meet(visitor);
        object untouched = Possessions();
        Answer(window, FramesOfAnOffer);
        object expected = Possessions();
        Assert.NotEqual(untouched, expected);
        foreach (int frames in (int[])[2, 60, 300])
        {
            Meet(visitor);
            Answer(window, frames);
            Resume();
            game.Play(1);
            Answer(window, FramesOfAnOffer);
            Assert.Equal(expected, Possessions());
        }
    }

    void Meet(int visitor)
    {
        StartInRun(static () =>
        {
            SamplePlayer.Mid.Become(chapter: 1);
            Save.BattleIn_DeInit(); // the run before
            Save.UserInfo_SetGold(100_000);
            Save.UserInfo_SetDiamond(100_000);
            Save.BattleAd_Set(2);
            Save.SaveExtra.SetGuideDeadProcess(1); // the first result's gift would count too
        });
        piecesBefore = Save.mEquip.list.Count;
        Hero.AddSkill(OneMoreTurnOfTheWheel);
        GameLogic.Room!.GoToSelectDoor(7, "Level_M1_1_02");
        GameLogic.Map.ExpectEvent(visitor, 2, 3);
        while (GameLogic.Entities.GetActiveEntityCount() > 0)
            foreach (var monster in GameLogic.Entities.GetEntities().ToList())
                monster.ChangeHP(Hero, -monster.m_EntityData.CurrentHP);
        game.Play(4);
        Save.BattleIn_UpdateEventSeed(5);
    }

    /// <summary>Goes there, if anybody waits, and taps whatever there is.</summary>
    void Answer(WindowID window, int frames)
    {
        if (World.GetAll<EventWindowCtrl>().Find(one => one.windowID == window && one.IsWaiting) is { } figure)
        {
            Hero.SetPosition(figure.Node.Position);
            WaitFor(window);
        }
        for (int frame = 0; frame < frames; frame++)
        {
            if (frame % FramesBetweenTaps == 0)
                Finger.Tap(buttons.Select(Finger.Find).FirstOrDefault(static one => one != null));
            game.Step();
        }
    }

    object Possessions() =>
        (
            (Save.GetGold(), Save.GetDiamond(), Spins: Save.BattleAd_Get(), Save.mEquip.list.Count - piecesBefore),
            (Gold: (int)Run.GetEarnedGold(), Run.GetEquips().Count, Run.GetTreasures().Count, Run.GetRewardType()),
            (Skills: string.Join(" ", Hero.GetSkillList()), Hero.m_EntityData.GetLevel()),
            (Hero.m_EntityData.GetCurrentExp(), Hero.m_EntityData.MaxHP, Hero.m_EntityData.CurrentHP)
        );
}
