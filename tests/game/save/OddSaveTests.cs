using Kilnheart;
using TableTool;

namespace Tests;

/// <summary>
/// Tables gain and lose rows from build to build, and some players write into their saves: what stands there need not fit
/// the tables.
/// </summary>
public sealed class OddSaveTests : MenuPlayer
{
    void StartWith(string text) =>
        Start(tamper: folder => File.WriteAllText(Path.Combine(folder, "Save", FileUtils.File_LocalSave), text));

    [Fact]
    public void Numbers_that_no_table_knows_take_no_window_down()
    {
        StartNamed();
        StartWith(
            """
            {
                "userInfo": { "UserName": "Clayton", "Level": 40, "haveRole": "1001_x_7_" },
                "mStage": { "CurrentStage": 99, "MaxLevel": -1 },
                "mCardData": { "mList": { "101": {}, "7": {} } },
                "mAchieveData": { "list": { "2011": { "currentcount": 1 } } },
                "mCampData": { "mList": { "0": {} } }
            }
            """
        );
        Assert.Equal(Chapters.Count, Save.ChapterReached);
        foreach (var id in WindowExample.OfMenu)
        {
            WindowExample.Open(id);
            game.Play(.1f);
            WindowUI.CloseWindow(id);
        }
    }

    [Theory]
    [InlineData("gold", "70", true)]
    [InlineData("gold", "-70", false)]
    [InlineData("exp", "1e20", false)]
    [InlineData("level", "101", false)]
    [InlineData("kills", "2147483647", false)]
    [InlineData("monsterkills", """{ "3001": 2147483647, "3002": 1 }""", false)]
    public void A_run_is_only_offered_again_with_what_a_run_can_have(string field, string value, bool isOffered)
    {
        StartNamed();
        string run =
            $$"""{ "bHaveBattle": true, "TmxID": "Level_M1_1_03", "RoomID": 3, "hp": 100, "{{field}}": {{value}} }""";
        Start(tamper: folder => File.WriteAllText(Path.Combine(folder, "Save", "0-battle.txt"), run));
        Assert.Equal(isOffered, IsOpen(WindowID.WindowID_CheckBattleIn));
    }

    [Fact]
    public void What_is_newer_than_the_save_is_there_as_for_a_new_player()
    {
        StartNamed();
        int camps = Save.mCampData.mList.Count;
        int friends = Save.mCampRoleData.mList.Count;
        int talents = Save.GetCardsList().Count;
        int activities = Save.GetActives().Count;
        StartWith(
            """
            {
                "userInfo": { "UserName": "Clayton" },
                "mTreasureCurrencyData": { "mList": { "1": 5 } },
                "mCampData": { "mList": { "0": { "Id": 1, "_contributionNum": 7 } } },
                "mCampRoleData": { "mList": { "0": { "Id": 11 } } },
                "mCardData": { "mList": { "101": { "CardID": 101, "level": 3 } } },
                "mActiveData": { "list": [{ "Index": 0, "Count": 1 }] }
            }
            """
        );
        const int Beer = 15;
        Camps.Goods.AddNum(Beer, 2);
        Assert.Equal(2, Camps.Goods.GetCurrencyNum(Beer));
        Assert.Equal(camps, Save.mCampData.mList.Count);
        Assert.Equal(7, Save.mCampData.GetCampOne(1)!.ContributionNum);
        Assert.Equal(friends, Save.mCampRoleData.mList.Count);
        Assert.Equal(talents, Save.GetCardsList().Count);
        Assert.Equal(3, Save.GetCardByID(101)!.level);
        Assert.Equal(activities, Save.GetActives().Count);
    }
}
