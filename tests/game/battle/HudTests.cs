using System.Numerics;
using Engine.Interface;
using Engine.Objects;
using Kilnheart;
using Qel.Util;
using Workshop;

namespace Tests;

public sealed class HudTests
{
    const int GuardFight = 12103;
    const int TrialOfHits = 2051;
    const int TrialOfTime = 2052;
    const int ClockedChallenge = 2105;
    const int Match = 13101;

    static FadeOverActors GoldPlate =>
        WindowUI.PanelOf(WindowID.WindowID_Battle)!.GetBelow<BattleGoldCtrl>()!.Get<FadeOverActors>()!;

    /// <summary>In rooms of so many rows the wall is as near to the upper edge of that screen as it gets.</summary>
    [Theory]
    [InlineData(5, 0, 15, 1280)]
    [InlineData(4, 0, 21, 1600)]
    [InlineData(1, GuardFight, 15, 1280)]
    [InlineData(5, TrialOfHits, 15, 1280)]
    [InlineData(5, TrialOfTime, 15, 1280)]
    [InlineData(5, ClockedChallenge, 15, 1280)]
    [InlineData(1, Match, 11, 1280)]
    public void A_hero_at_the_upper_wall_stands_clear_of_the_fullest_texts_of_all_languages(
        int chapter,
        int activity,
        int rows,
        int screenHeight
    )
    {
        using var run = new ScriptedRun(
            new()
            {
                Chapter = chapter,
                Activity = activity,
                Player = SamplePlayer.Rich,
                Safe = true,
                ScreenHeight = screenHeight,
            }
        );
        run.Play(() => IsFighting() && World.Get<RoomScenery>()!.Rows == rows);
        run.Player.On = false;
        run.Player.Pilot.LetGo();
        GameLogic.Entities.GetEntities().ToList().ForEach(static monster => monster.DeInit());
        World.GetAll<EquipNameCtrl>().ForEach(static name => name.Node.Destroy()); // of finds at the wall
        run.Game.Play(1); // until what was faded over the monsters is back
        var panel = WindowUI.PanelOf(WindowID.WindowID_Battle)!;
        List<string> faults = [];
        foreach (string language in LanguageManager.languagedic.Keys)
        {
            GameLogic.Hold!.Language.ChangeLanguage(language);
            WriteFullestTexts(panel);
            GameLogic.Self!.SetPosition(new(0, 0, (rows / 2 + .2f) * GameLogic.RoomScaleZ));
            run.Game.Play(.3f);
            faults.AddRange(WindowFindings.Of(panel).Select(fault => $"{language}: {fault}"));
            faults.AddRange(
                World
                    .GetAll<FadeOverActors>()
                    .Where(static one => one.Get<Group>()!.Opacity < 1 && one.Node.GetBelow<Image>() != null)
                    .Select(one => $"{language}: {one.Node.Path} lies over the hero")
            );
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void Whatever_lies_over_the_fight_fades_over_a_monster()
    {
        using var arena = new Arena();
        var monster = arena.SpawnDummy();
        var panel = WindowUI.PanelOf(WindowID.WindowID_Battle)!;
        arena.Play(1);
        Assert.All(panel.GetAllBelow<Image>(), static one => Assert.NotNull(one.Node.GetAbove<FadeOverActors>()));
        foreach (var plate in panel.GetAllBelow<FadeOverActors>())
        {
            Assert.Equal(1, plate.Get<Group>()!.Opacity);
            var middle = (plate.Node.Rect!.Low + plate.Node.Rect.High) / 2;
            plate.Node.Position += monster.m_HPSlider!.Node.Position - plate.Node.ToWorldPoint(new(middle, 0));
            arena.Play(.3f);
            Assert.InRange(plate.Get<Group>()!.Opacity, 0, .4f);
        }
    }

    [Fact]
    public void A_plate_stays_faded_while_somebody_leaps_up_past_it_and_down_again()
    {
        using var arena = new Arena();
        var monster = arena.SpawnDummy();
        arena.Play(1);
        var plate = GoldPlate;
        var home = plate.Node.Position;
        plate.Node.Position = monster.m_HPSlider!.Node.Position;
        arena.Play(.3f);
        plate.Node.Position = home;
        arena.Play(.4f);
        Assert.InRange(plate.Get<Group>()!.Opacity, 0, .4f);
        arena.Play(.4f);
        Assert.Equal(1, plate.Get<Group>()!.Opacity);
    }

    [Fact]
    public void A_plate_waits_the_longer_for_somebody_who_leaps_again()
    {
        using var arena = new Arena();
        var monster = arena.SpawnDummy();
        arena.Play(1);
        var plate = GoldPlate;
        var home = plate.Node.Position;
        monster.SetPosition(monster.position with { Y = 2 });
        LeapPast(secondsUntilReturn: 1);
        LeapPast(secondsUntilReturn: 3);

        void LeapPast(float secondsUntilReturn)
        {
            plate.Node.Position = Utils.World2Screen(monster.position) + 20 * Vector3.UnitY;
            arena.Play(.3f);
            plate.Node.Position = home;
            arena.Play(secondsUntilReturn - .1f);
            Assert.InRange(plate.Get<Group>()!.Opacity, 0, .4f);
            arena.Play(.4f);
            Assert.Equal(1, plate.Get<Group>()!.Opacity);
        }
    }

    [Fact]
    public void The_health_of_a_boss_stays_clear_while_he_leaps_past_it()
    {
        using var arena = new Arena();
        var boss = arena.SpawnDummy();
        arena.Play(1);
        var bar = WindowUI.PanelOf(WindowID.WindowID_Battle)!.GetBelow<BattleBossHPCtrl>()!;
        boss.SetPosition(boss.position with { Y = 2 });
        bar.Node.Position = Utils.World2Screen(boss.position) + 20 * Vector3.UnitY;
        arena.Play(.3f);
        Assert.Equal(1, bar.Get<Group>()!.Opacity);
    }

    [Theory]
    [InlineData(0, .25f)]
    [InlineData(-2, 1)]
    public void Nothing_fades_over_a_burrowed_monster(float height, float opacity)
    {
        using var arena = new Arena();
        var monster = arena.SpawnDummy();
        arena.Play(1);
        var plate = GoldPlate;
        monster.SetPosition(monster.position with { Y = height });
        plate.Node.Position = Utils.World2Screen(monster.position) + 20 * Vector3.UnitY;
        arena.Play(.3f);
        Assert.Equal(opacity, plate.Get<Group>()!.Opacity);
    }

    static void WriteFullestTexts(Node panel)
    {
        if (MapCreator.InWaveChapter)
            panel
                .GetBelow<BattleLevelWaveCtrl>()!
                .SetInfo(
                    new()
                    {
                        showui = true,
                        currentwave = 10,
                        maxwave = 10,
                        lasttime = 120,
                    }
                );
        if (panel.GetBelow<BattleLevelAchieveCtrl>() is { child.Active: true } strip)
            strip.Show(true);
        if (panel.GetBelow<BattleLevelUICtrl>()!.challenge_parent is not { Active: true } guard)
            return;
        guard.Find("Condition1/Text_Value")!.Get<Label>()!.Text = Wording.SayValue("battle_level_nexttime", 150);
        guard.Find("Condition2/Text_Value")!.Get<Label>()!.Text = Wording.SayValue("battle_level_wave", "6/6");
    }

    static bool IsFighting() =>
        GameLogic.Self.Exists()
        && GameLogic.Entities.GetActiveEntityCount() > 0
        && GameLogic.Release.Game.RoomState == RoomState.Runing
        && !WindowUI.IsOtherWindowOpened();
}
