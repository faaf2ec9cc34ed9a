using Engine.App;
using Engine.Assets;
using Engine.Audio;
using Kilnheart;

namespace Tests;

public sealed class BattleMusicTests : IDisposable
{
    const GameMode Trial = GameMode.eChallenge101;
    readonly Rehearsal game = App.Headless(Game.MakeScene);
    readonly Func<bool> isRoomCleared = BattleModuleData.IsRoomCleared;

    static SoundManager Sounds => GameLogic.Sound!;
    static string? Heard => GameNode.BackgroundMusic.Current?.Name;

    public BattleMusicTests()
    {
        game.Step(2);
        LocalSave.Instance.mStage.CurrentStage = Chapters.Count;
    }

    public void Dispose()
    {
        BattleModuleData.IsRoomCleared = isRoomCleared;
        game.Dispose();
    }

    [Theory]
    [InlineData(1, 0, "battlebg")]
    [InlineData(1, 10, "bossbg")]
    [InlineData(1, 10, "battlebg", true)]
    [InlineData(3, 0, "desertbg")]
    [InlineData(3, 5, "bossbg")]
    [InlineData(3, 5, "desertbg", true)]
    [InlineData(3, 6, "desertbg")]
    [InlineData(3, 6, "battlebg", false, Trial)]
    [InlineData(3, 5, "bossbg", false, Trial)]
    [InlineData(3, 5, "battlebg", true, Trial)]
    [InlineData(3, 0, "battlebg", false, GameMode.eChallenge103)]
    public void A_room_sounds_the_same_whatever_was_heard_before(
        int chapter,
        int room,
        string expected,
        bool isCleared = false,
        GameMode mode = GameMode.eLevel
    )
    {
        BattleModuleData.Level_CurrentStage = chapter;
        GameLogic.BattleData.SetMode(mode, BattleSource.eWorld);
        foreach (string before in (string[])["uibg", "battlebg", "bossbg", "desertbg"])
        foreach (bool isOff in (bool[])[false, true])
        {
            GameNode.BackgroundMusic.Play(Resources.Load<Sound>("Sound/BG/" + before));
            BattleModuleData.IsRoomCleared = () => isCleared;
            Sounds.SetMusic(!isOff);
            Sounds.PlayBattleMusicSound(room);
            Sounds.SetMusic(true);
            Assert.Equal(expected, Heard);
        }
    }

    [Fact]
    public void All_music_of_the_chapters_is_there() =>
        Assert.All(Sounds.listBattleMusic, music => Resources.Need(typeof(Sound), "Sound/BG/" + music.path));
}
