using Engine.Assets;
using Kilnheart;
using static Kilnheart.WindowID;

namespace Tests;

/// <summary>
/// The folder "earlier-player" as a build wrote it that stored moments as the wall clock showed them, two hours east of
/// Greenwich. Its player has spent all energy, and closed the game in the seventh room of a run.
/// </summary>
public sealed class EarlierPlayerTests : RunPlayer
{
    static LocalSave.CampTaskOne Task => Save.mCampData.GetCampOne(1)!.campTaskOnes.Values.Single();

    [Fact]
    public void Opens_with_all_that_the_player_had_and_gives_nothing_twice()
    {
        date = new(2030, 1, 31, 14, 0, 0, TimeSpan.FromHours(2));
        Start(tamper: CopyEarlierPlayer);
        for (int start = 0; start < 2; start++)
        {
            Assert.True(IsOpen(WindowID_CheckBattleIn));
            Assert.Equal(14940, Save.GetGold());
            Assert.Equal(356, Save.GetDiamond());
            Assert.Equal(42, Save.GetLevel());
            Assert.Equal(5, Save.ChapterReached);
            Assert.Equal(32, Save.mEquip.list.Count);
            Assert.Equal(17, Save.mGem.list.Count);
            Assert.Equal([55, 120], Save.Mail.list.Select(static mail => (int)mail.m_nDiamond).Order());
            Assert.True(Save.isVip);
            Assert.Equal(1, SignInWeek.Today);
            Assert.Equal(-1, SignInWeek.FirstMissed);

            // An hour has passed.
            Assert.Equal(4, Save.GetKey());
            Assert.InRange(IdleIncome.Minutes, 59, 60);
            Assert.False(Task.isFinish);

            // What was used today stays used.
            Assert.Equal(4, Save.UserInfo_GetAdKeyCount());
            Assert.Equal(4, Save.BattleAd_Get());
            Assert.Equal(0, Save.GetUserInfo().videoCount[2]);
            Start();
        }

        Resume();
        Assert.Equal(7, GameLogic.Room!.GetCurrentRoomID());
        Assert.Equal(4020, Hero.m_EntityData.CurrentHP);
        Assert.Equal(99, (int)Run.GetGold());
        Assert.Equal([1000018, 1000009], Hero.GetSkillList());
        Assert.Contains(Run.GetEquips(), static found => found.EquipID == 1010201);
        Assert.Equal(2, Run.GetTreasures().Single().num);

        PassTime(TimeSpan.FromHours(1.1));
        Assert.True(Task.isFinish);
    }

    static void CopyEarlierPlayer(string folder)
    {
        string kept = Path.Combine(Content.Folder, "..", "tests", "game", "save", "earlier-player");
        Directory.CreateDirectory(Path.Combine(folder, "Save"));
        foreach (string file in Directory.GetFiles(kept, "*", SearchOption.AllDirectories))
            File.Copy(file, Path.Combine(folder, Path.GetRelativePath(kept, file)));
    }
}
