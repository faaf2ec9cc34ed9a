using Engine.App;
using Engine.Files;
using Engine.Objects;
using Kilnheart;
using Workshop;

namespace Tests;

/// <summary>What stands in place of the game when nothing that is played could be kept.</summary>
public sealed class StartNoticeTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("notice").FullName;
    Rehearsal? game;

    public void Dispose()
    {
        game?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    Rehearsal Start()
    {
        game?.Dispose();
        game = App.Headless(Game.MakeScene, new() { Data = folder });
        game.Play(1);
        return game;
    }

    static string Told => World.GetAll<StartNotice>().Single().Text_Content.Text;

    static bool IsMenuOpen() => WindowUI.IsWindowOpened(WindowID.WindowID_Main);

    [Fact]
    public void A_second_window_says_in_the_players_language_that_the_game_is_open_and_ends()
    {
        Start().PlayUntil(IsMenuOpen);
        GameLogic.Hold.Language.ChangeLanguage("DE");
        game!.Close();
        string save = Path.Combine(folder, "Save");
        using (File.Open(Path.Combine(save, "in-use"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Start();
            Assert.StartsWith("Das Spiel ist schon offen", Told);
            Assert.Equal("Button_Quit", Assert.Single(Finger.Reachable()).Node.Name);
            Finger.Tap(Finger.Find("Button_Quit"));
            game!.Play(.5f);
            Assert.True(App.Ending);
        }
        Assert.True(Start().PlayUntil(IsMenuOpen));
    }

    [Fact]
    public void A_missing_file_is_waited_for_until_the_player_goes_on_without_it()
    {
        Start().PlayUntil(IsMenuOpen);
        game!.Close();
        string bag = Path.Combine(folder, "Save", FileUtils.File_Equip);
        File.Delete(bag);
        File.Delete(bag + AtomicFiles.Backup);
        Start();
        Assert.Contains(bag, Told);
        Finger.Tap(Finger.Find("Button_GoOn"));
        Assert.True(game!.PlayUntil(IsMenuOpen));
        Assert.Empty(World.GetAll<StartNotice>());
        game.Close();
        Assert.True(File.Exists(bag));
        Assert.True(Start().PlayUntil(IsMenuOpen));
    }

    [Fact]
    public void A_damaged_file_without_a_backup_is_told_once_and_not_missed_later()
    {
        Start().PlayUntil(IsMenuOpen);
        game!.Close();
        string gems = Path.Combine(folder, "Save", FileUtils.File_Gem);
        File.WriteAllText(gems, "nonsense");
        File.Delete(gems + AtomicFiles.Backup);
        game.Dispose();
        game = App.Headless(Game.MakeScene, new() { Data = folder });
        game.ExpectError(nameof(FileUtils));
        Assert.True(game.PlayUntil(IsMenuOpen));
        game.Close();
        Assert.True(Start().PlayUntil(IsMenuOpen));
    }

    [Fact]
    public void Of_several_missing_files_each_is_told_before_any_is_given_up()
    {
        Start().PlayUntil(IsMenuOpen);
        game!.Close();
        string[] gone =
        [
            Path.Combine(folder, "Save", FileUtils.File_LocalSave),
            Path.Combine(folder, "Save", FileUtils.File_Equip),
            Path.Combine(folder, Preferences.FileName),
        ];
        foreach (string file in gone)
        {
            File.Delete(file);
            File.Delete(file + AtomicFiles.Backup);
        }
        Start();
        foreach (string file in gone)
        {
            Assert.Contains(file, Told);
            Assert.DoesNotContain(gone, File.Exists);
            Finger.Tap(Finger.Find("Button_GoOn"));
            game!.Play(1);
        }
        Assert.True(game!.PlayUntil(IsMenuOpen));
    }

    [Fact]
    public void Without_preferences_a_closed_run_is_still_offered_and_before_any_lesson()
    {
        const int Chapter = 2;
        Start().PlayUntil(IsMenuOpen);
        SamplePlayer.Mid.Become(chapter: Chapter);
        LocalSave.Instance.SetMercenaryName(""); // the lesson on the corps is due
        GameLogic.PlayBattle_Main();
        Assert.True(game!.PlayUntil(static () => LocalSave.Instance.BattleIn_GetTmxID() != "", 15));
        game.Close();
        foreach (string file in Directory.GetFiles(folder, "preferences.txt*"))
            File.Delete(file);

        Start();
        Finger.Tap(Finger.Find("Button_GoOn"));
        Assert.True(game.PlayUntil(static () => WindowUI.IsWindowOpened(WindowID.WindowID_CheckBattleIn), 15));
        game.Play(1);
        Finger.Tap(Finger.Find("Button_Sure"));
        Assert.True(game.PlayUntil(static () => GameLogic.Self != null, 15));
        Assert.Equal(Chapter, BattleModuleData.Level_CurrentStage);
    }
}
