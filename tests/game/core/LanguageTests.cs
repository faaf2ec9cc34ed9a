using Engine.App;
using Kilnheart;

namespace Tests;

public sealed class LanguageTests : IDisposable
{
    readonly Rehearsal game = App.Headless(WindowTests.MakeScene);
    readonly ErrorLines errors = [];

    public void Dispose()
    {
        errors.Dispose();
        game.Dispose();
    }

    [Theory]
    [InlineData("倒计时_hm", new object[] { 3, 7 }, "3 h 7 min", "")]
    [InlineData("倒计时_hm", new object[] { 3 }, "3 h %s2 min", "need more args")]
    [InlineData("Main_Shop", new object[] { 3 }, "Shop", "dont have %s1")]
    [InlineData("成就{0}", new object[] { 3 }, "Achievement 3", "")]
    [InlineData("nobody wrote this", new object[0], "nobody wrote this", "TID:[nobody wrote this] is not invalid.")]
    public void A_text_takes_what_it_has_places_for_and_reports_the_rest(
        string tid,
        object[] args,
        string expected,
        string report
    )
    {
        Assert.Equal(expected, GameLogic.Hold!.Language.GetLanguageByTID(tid, args));
        Assert.Equal(report != "", errors.Count == 1);
        Assert.All(errors, e => Assert.Contains(report, e));
    }

    [Fact]
    public void A_path_stays_whole_in_a_text_of_several_lines()
    {
        const string Folder = @"C:\Users\nina\new";
        Assert.Equal(
            $"Your last save has disappeared from {Folder}\nWe go on from the one before it.",
            GameLogic.Hold!.Language.GetLanguageByTID("Save_Missing", Folder)
        );
    }

    [Theory]
    [InlineData("EN", "1 day ago", "2 days ago", "11 days ago", "21 days ago", "100 days ago")]
    [InlineData("DE", "vor 1 Tag", "vor 2 Tagen", "vor 11 Tagen", "vor 21 Tagen", "vor 100 Tagen")]
    [InlineData("RU", "1 день назад", "2 дня назад", "11 дней назад", "21 день назад", "100 дней назад")]
    [InlineData("AB", "قبل يوم", "قبل يومين", "قبل 11 يومًا", "قبل 21 يومًا", "قبل 100 يوم")]
    [InlineData("JP", "1日前", "2日前", "11日前", "21日前", "100日前")]
    public void Words_take_the_form_that_their_number_asks_for(string language, params string[] expected)
    {
        GameLogic.Hold!.Language.ChangeLanguage(language);
        int[] days = [1, 2, 11, 21, 100];
        Assert.Equal(expected, days.Select(n => GameLogic.Hold.Language.GetLanguageByTID("几天前", n)));
        Assert.Empty(errors); // the Arabic forms without a number are no mistake
    }

    [Theory]
    [InlineData("EN", 9_999, "9999")]
    [InlineData("EN", -12_840, "-12,840")]
    [InlineData("DE", 1_234_567, "1.234.567")]
    [InlineData("FR", 10_000, "10\u00a0000")]
    [InlineData("EN", 99_999_999, "99,999,999")]
    [InlineData("EN", 2_199_999_999, "2199M")]
    [InlineData("DE", 12_345_678_901, "12.345M")]
    public void Large_amounts_are_grouped_as_the_language_does_it(string language, long amount, string expected)
    {
        GameLogic.Hold!.Language.ChangeLanguage(language);
        Assert.Equal(expected, Digits.Grouped(amount));
    }

    [Theory]
    [InlineData("JP", "ja"), InlineData("CN_t", "zh-Hant"), InlineData("AB", "ar"), InlineData("DE", "")]
    public void The_fonts_follow_the_language(string language, string tag)
    {
        GameLogic.Hold!.Language.ChangeLanguage("CN_s");
        GameLogic.Hold.Language.ChangeLanguage(language);
        Assert.Equal(tag, Engine.Text.Fonts.Language);
    }

    [Theory]
    [InlineData(SystemLanguage.Indonesian, true), InlineData(SystemLanguage.English, false)]
    public void Who_begins_in_Indonesian_can_return_to_it(SystemLanguage ofSystem, bool isOffered)
    {
        using var other = App.Headless(WindowTests.MakeScene, new() { Language = ofSystem });
        GameLogic.Hold!.Language.ChangeLanguage("DE");
        Assert.Equal(isOffered, SettingLanguageCtrl.GetLanguageList().Contains("ID"));
    }

    [Fact]
    public void Music_goes_on_where_it_was_and_a_result_is_heard_alone()
    {
        const int BossRoom = 10;
        var sound = new Engine.Objects.Node("sound").Add<SoundManager>();
        var music = GameNode.BackgroundMusic;
        sound.listBattleMusic = [new(BattleModuleData.Level_CurrentStage, [BossRoom], "bossbg")];
        sound.PlayBackgroundMusic(BackgroundMusicType.eBattle);
        game.Play(20);

        sound.SetMusic(false);
        sound.PlayBattleMusicSound(BossRoom);
        Assert.Equal("battlebg", music.Current!.Name);
        sound.SetMusic(true);
        sound.PlayBattleMusicSound(BossRoom);
        Assert.Equal("bossbg", music.Current!.Name);
        game.Play(5);

        sound.PlayBackgroundMusic(BackgroundMusicType.eBattle);
        Assert.Equal("battlebg", music.Current!.Name);
        Assert.InRange(music.Time, 20, 30);

        sound.PlayResult(SoundUIType.eRunWon);
        Assert.Null(music.Current);
        game.Play(5);
        Assert.Equal("uibg", music.Current!.Name);
    }

    [Fact]
    public void Effects_are_silent_when_they_are_off_and_music_keeps_its_volume()
    {
        var sound = new Engine.Objects.Node("sound").Add<SoundManager>();
        sound.SetSoundVolume(.5f);
        int id = (int)SoundUIType.ePopUI;
        Assert.Equal(.2f, sound.PlayHitted(id, default, .4f)!.Get<Engine.Audio.Speaker>()!.Volume, .001);
        sound.SetSound(false);
        Assert.Null(sound.PlayHitted(id, default, 1));
        sound.SetBackgroundVolume(.7f);
        Assert.False(sound.ChangeMusic());
        sound.SetBackgroundVolume(.2f); // off: nothing is stored
        Assert.Equal((0f, .7f), (GameNode.BackgroundMusic.Volume, sound.GetBackgroundVolume()));
        Assert.True(sound.ChangeMusic());
        Assert.Equal(.7f, GameNode.BackgroundMusic.Volume);
    }
}
