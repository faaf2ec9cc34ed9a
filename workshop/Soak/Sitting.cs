/*
 * Plays the game from its start until he closes it. Act, called frame by frame, follows a new
 * hero, steers the fight, and when nextDeedFrame has come does one deed in the windows of the run
 * or in the menu. Until fiddleEndTime those deeds are the monkey's fiddling; after it he heads for
 * the battle page, where a new pastime sets the next end. The luck that Follow draws for each hero
 * governs blows, rescue and giving up. WinChapter alone sets IsOver, and the caller has to heed
 * it, since Act doesn't.
 */
using Engine.Steps;
using Kilnheart;
using TableTool;

namespace Workshop.Soaking;

/// <summary>
/// What a restless player does from one start of the game to its end: he fiddles with the menu for a while, finds back to
/// the battle page, and often starts a run of any mode, in which he fiddles with every window.
/// </summary>
/// <param name="isInRuns">He goes on with his run, or starts one, at once.</param>
sealed class Sitting(Random chance, Monkey monkey, Trail trail, Census census, bool isInRuns)
{
    /// <summary>
    /// Fight acts on every fourth frame only, and the intervals below count these glances. They are
    /// odds and not timers: 300 glances mean one mischief in about 1200 frames on average.
    /// </summary>
    const int FramesBetweenGlances = 4;
    const int GlancesBetweenMischief = 300;
    const int GlancesBetweenGuests = 100;
    const int GlancesBetweenSkills = 100;
    const int GlancesBetweenRunWindows = 1500;
    const int GlancesBetweenVictories = 25;
    const int CrowdedRoom = 12;
    const float LongestFiddleSeconds = 150;

    /// <summary>In a run the hero fights as he is, takes blows out of nowhere, can't die, or can't die and sees a monster fall every moment.</summary>
    enum Luck
    {
        /// <summary>
        /// Order and number matter: Follow casts a draw from 0 to 3 to this type, and everything
        /// from Immortal upwards is kept from dying.
        /// </summary>
        Plain,
        Frail,
        Immortal,
        Mighty,
    }

    /// <summary>Windows that the menu offers only when a server says so, or never.</summary>
    static readonly WindowID[] sideWindows =
    [
        WindowID.WindowID_Active,
        WindowID.WindowID_Challenge,
        WindowID.WindowID_Card,
        WindowID.WindowID_StageList,
        WindowID.WindowID_LayerBox,
        WindowID.WindowID_Achieve,
        WindowID.WindowID_Mail,
        WindowID.WindowID_WorldRank,
        WindowID.WindowID_ExChangeUI,
    ];

    /// <summary>Windows of the menu that hardly any way leads to.</summary>
    static readonly WindowID[] rareMenuWindows =
    [
        WindowID.WindowID_BoxChoose,
        WindowID.WindowID_Setting,
        WindowID.WindowID_SettingDebug,
        WindowID.WindowID_ChangeAccount,
        WindowID.WindowID_RewardShow,
        WindowID.WindowID_BoxOpen,
        WindowID.WindowID_BoxOpenOne,
        WindowID.WindowID_GoldBuy,
        WindowID.WindowID_ShopSingle,
        WindowID.WindowID_GoldBuyActive,
        WindowID.WindowID_PopWindowOne,
        WindowID.WindowID_TestNotice,
        WindowID.WindowID_AdInside,
        WindowID.WindowID_Mercenary,
        WindowID.WindowID_MercenaryLevelUp,
        WindowID.WindowID_VideoUnLock,
        WindowID.WindowID_ItemUseInfo,
        WindowID.WindowId_DownloadProcess,
    ];

    /// <summary>The same for a run.</summary>
    static readonly WindowID[] rareRunWindows =
    [
        WindowID.WindowID_BattleAchieve,
        WindowID.WindowID_EventAdTurnTable,
        WindowID.WindowID_EventAngel,
        WindowID.WindowID_EventDemon,
        WindowID.WindowID_EventPoorUI,
        WindowID.WindowID_EventFirstShop,
        WindowID.WindowID_EventRewardTurn,
        WindowID.WindowID_GameThree,
        WindowID.WindowID_EquipBuyInfo,
        WindowID.WindowID_Rate,
    ];

    /// <summary>In most sittings he tires of a run soon, so that the menu gets its share of the hours.</summary>
    readonly float patienceSeconds = chance.Next(4) == 0 ? float.PositiveInfinity : 20 + chance.Next(100);
    /// <summary>
    /// After this moment UseRunWindows makes for the exit. It is infinite for a mighty hero, and in
    /// the one sitting of four whose patience is.
    /// </summary>
    double giveUpTime;
    Pilot pilot = new();
    /// <summary>
    /// The hero followed last. Another instance in GameLogic.Self is what marks a new run.
    /// </summary>
    EntityHero? hero;
    Luck luck;
    long nextDeedFrame;
    /// <summary>
    /// With 0 a player who is in for runs heads home from the start.
    /// </summary>
    double fiddleEndTime = isInRuns ? 0 : chance.NextSingle() * LongestFiddleSeconds;

    public bool IsHeadingHome => Clock.UnscaledTime > fiddleEndTime;

    /// <summary>He closes the game.</summary>
    public bool IsOver { get; private set; }

    static LocalSave Save => LocalSave.Instance;

    static bool IsInChapterFight =>
        GameLogic.BattleData.GetMode() == GameMode.eLevel
        && !GameLogic.Hold.Guide.GetNeedGuide()
        && GameLogic.Entities.GetActiveEntityCount() > 0;

    public void Act()
    {
        // This must come before the fight, which relies on the hero field being the current one.
        if (Screen.IsInRun && GameLogic.Self is { } current && current != hero)
            Follow(current);
        // In every frame without a fight the pilot lets go, so that no steering stays held under a
        // window or after a death.
        if (Screen.IsFighting && !GameLogic.Self!.GetIsDead())
            Fight();
        else
            pilot.LetGo();
        if (Clock.Frame < nextDeedFrame)
            return;
        // One pause in four is short, 4 to 14 frames, and the others last 15 to 69. It is set
        // before the deed, so it holds whichever branch follows.
        nextDeedFrame = Clock.Frame + (chance.Next(4) == 0 ? chance.Next(4, 15) : chance.Next(15, 70));
        if (Screen.IsInRun)
            UseRunWindows();
        else
            UseMenu();
    }

    void UseMenu()
    {
        // The question about a recorded run is refused once in five times, which leaves him in the
        // menu to start another.
        if (isInRuns && WindowUI.IsWindowOpened(WindowID.WindowID_CheckBattleIn))
            monkey.Tap(Finger.Find(chance.Next(5) == 0 ? "Button_Refuse" : "Button_Sure"));
        else if (isInRuns && Screen.IsHome)
            ChooseOrStartRun();
        else if (!IsHeadingHome)
            monkey.Fiddle(
                Finger.Reachable().FindAll(button => button.Node.Name != "Button_Start" || chance.Next(20) == 0)
            );
        else if (Screen.IsHome)
            ChooseNextPastime();
        else
            HeadHome();
    }

    void ChooseOrStartRun()
    {
        // Of ten draws three start the chosen chapter and one the challenge. The others only
        // change the choice and leave him at home, so that he draws again at the next deed.
        // Button_Pre comes three times as often as Button_Next.
        switch (chance.Next(10))
        {
            case 0:
                GameLogic.PlayBattleChallenge();
                break;
            case 1:
                Save.CurRole = Save.GetHaveRole().MinBy(_ => chance.Next());
                trail.Add($"hero {Save.CurRole} is chosen");
                break;
            case 2:
                GameLauncher.Instance.curLevelModel = Chapters.IsHeroDifficulty ? LevelModel.Normal : LevelModel.Hero;
                trail.Add($"{GameLauncher.Instance.curLevelModel} difficulty is chosen");
                break;
            case 3 or 4 or 5:
                monkey.Tap(Finger.Find("Button_Pre"));
                break;
            case 6:
                monkey.Tap(Finger.Find("Button_Next"));
                break;
            default:
                monkey.Tap(Finger.Find("Button_Start"));
                break;
        }
    }

    void HeadHome()
    {
        const float SecondsOfATry = 20;
        // Every 20 seconds the manner changes: after 10 seconds the quotient is 0 and he takes the
        // exits, after 25 it is 1 and he counts as lost, after 45 it is 2 and he tries the exits
        // again.
        bool isLost = (int)((Clock.UnscaledTime - fiddleEndTime) / SecondsOfATry) % 2 == 1;
        monkey.HeadHome(Finger.Reachable(), isLost);
    }

    void ChooseNextPastime()
    {
        // Set for each pastime, as otherwise he would still be heading home and close what he has
        // just opened.
        fiddleEndTime = Clock.UnscaledTime + chance.NextSingle() * LongestFiddleSeconds;
        // Draws 8 to 11 have no case: in a third of the calls he merely goes back to fiddling.
        switch (chance.Next(12))
        {
            case 0:
                // The draw starts at 0, so 1 is added: with a clamped stage of 5 it gives chapters
                // 1 to 5.
                Chapters.Chosen = 1 + chance.Next(Chapters.Clamp(Chapters.Progress.CurrentStage));
                monkey.Tap(Finger.Find("Button_Start"));
                break;
            case 1 or 2:
                StartActivity();
                break;
            case 3 or 4:
                WindowUI.ShowWindow(sideWindows[chance.Next(sideWindows.Length)]);
                break;
            case 5:
                // Two different windows, one over the other: with nine entries the half is 4, so
                // the first comes from indexes 0 to 3 and the second from 5 to 8. The middle one
                // is not drawn here.
                WindowUI.ShowWindow(sideWindows[chance.Next(sideWindows.Length / 2)]);
                WindowUI.ShowWindow(sideWindows[^(1 + chance.Next(sideWindows.Length / 2))]);
                break;
            case 6 or 7:
                WindowExample.Open(census.RarestOf(rareMenuWindows));
                break;
        }
    }

    /// <summary>Every mode has the same chance, whether the menu offers it yet or not.</summary>
    void StartActivity()
    {
        var modes = LocalModelManager.Instance.Stage_Level_activity.GetAllBeans().GroupBy(row => row.GetMode());
        // Drawing the mode before the row keeps a mode with ten rows from being ten times as
        // likely as one with a single row.
        var rows = modes
            .Where(mode => mode.Key is not (GameMode.eChallengeHangUp or GameMode.eChallenge103))
            .MinBy(_ => chance.Next())!;
        int id = rows.MinBy(_ => chance.Next())!.ID;
        trail.Add($"start activity {id}");
        GameLogic.PlayBattle_Activity(id);
    }

    void UseRunWindows()
    {
        // While he fights, the end is pushed ahead, so a window that interrupts leaves him about
        // ten seconds to fiddle before he heads for a way out.
        if (Screen.IsFighting)
            fiddleEndTime = Clock.UnscaledTime + 10;
        // Button_Home is preferred, so once it can be found he doesn't go for the pause again.
        // With neither in reach he goes on as usual.
        if (
            Clock.UnscaledTime > giveUpTime
            && (Finger.Find("Button_Home") ?? Finger.Find("Button_Pause")) is { } wayOut
        )
            monkey.Tap(wayOut);
        else if (!Screen.IsCovered && Screen.IsFighting)
            return;
        else if (IsHeadingHome)
            HeadHome();
        else
            monkey.Fiddle(ButtonsOfRun());
    }

    /// <summary>A mighty hero never gives up, so that the last rooms are seen too.</summary>
    List<ButtonCtrl> ButtonsOfRun() =>
        Finger.Reachable().FindAll(button => luck != Luck.Mighty || button.Node.Name != "Button_Home");

    void Follow(EntityHero newcomer)
    {
        hero = newcomer;
        // The old pilot lets go before it is replaced, since nobody could release its hold
        // afterwards.
        pilot.LetGo();
        pilot = new Pilot();
        luck = (Luck)chance.Next(4);
        giveUpTime = luck == Luck.Mighty ? float.PositiveInfinity : Clock.UnscaledTime + patienceSeconds;
        trail.Add($"a run of {GameLogic.BattleData.GetMode()} begins, hero {newcomer.ClassID}, {luck}");
        census.Count(GameLogic.BattleData.GetMode());
        // Filling up the health as death is announced keeps the hero alive. The handler holds the
        // newcomer and not the field, so it still serves the right hero after another is followed.
        if (luck >= Luck.Immortal)
            newcomer.OnWillDead += () => newcomer.m_EntityData.CurrentHP = newcomer.m_EntityData.MaxHP;
    }

    void Fight()
    {
        // Frames are tested by remainder, so a caller that skips frames would also skip glances.
        if (Clock.Frame % FramesBetweenGlances != 0)
            return;
        pilot.Steer(hero!);
        if (chance.Next(GlancesBetweenMischief) == 0)
            monkey.Fiddle(Finger.Reachable());
        if (luck == Luck.Mighty && chance.Next(3) == 0)
            Strike();
        // The blow has no source and takes half of the full health, whatever is left of it.
        if (luck == Luck.Frail && chance.Next(100) == 0)
            hero!.ChangeHP(null, -hero.m_EntityData.MaxHP / 2);
        // A mighty hero gets no guests, gifts or early victories, so his run goes on through the
        // rooms by itself.
        if (luck != Luck.Mighty && IsInChapterFight)
            BringRareThings();
    }

    void BringRareThings()
    {
        // The draws below are independent, so a guest, a skill and a window may come in the same
        // glance. The limit keeps guests from piling up in a room that isn't being emptied.
        if (chance.Next(GlancesBetweenGuests) == 0 && GameLogic.Entities.GetEntityCount() < CrowdedRoom)
            Invite(census.RarestCreature);
        // Zero or less is taken as no skill to give.
        if (chance.Next(GlancesBetweenSkills) == 0 && hero!.GetRandomSkill() is > 0 and int skill)
            Teach(skill);
        if (chance.Next(GlancesBetweenRunWindows) == 0)
            WindowExample.Open(census.RarestOf(rareRunWindows));
        // Only a win in the chapter that progress has reached counts here, and only for a player
        // who is in for runs. At one glance in 25 it comes after about 100 frames of such
        // fighting.
        bool opensNext = Chapters.Chosen == Chapters.Progress.CurrentStage;
        if (isInRuns && opensNext && chance.Next(GlancesBetweenVictories) == 0)
            WinChapter();
    }

    /// <summary>The run ends in the chapter's last room. Mostly he closes the game at the result.</summary>
    void WinChapter()
    {
        trail.Add($"chapter {Chapters.Chosen} is won");
        // The layer is set before the run is ended, so that the end finds the hero in the last
        // room.
        GameLogic.BattleData.SetLayer(Chapters.Table.GetCurrentMaxLevel(Chapters.Chosen));
        hero!.Reborn_DeadEnd();
        // In three of four wins he closes the game here; otherwise he plays on from the result.
        IsOver = chance.Next(4) > 0;
    }

    void Teach(int skill)
    {
        trail.Add($"skill {skill} comes as a gift");
        hero!.LearnSkill(skill);
        hero.AddSkill(skill);
    }

    void Invite(int creature)
    {
        trail.Add($"{creature} comes as a guest");
        var place = GameLogic.Map.RandomPosition();
        Arena.SpawnAt(creature, place.X, place.Z, elite: false);
    }

    void Strike()
    {
        // The first living one outside the hero's team is struck; in a room without any, nothing
        // happens.
        var monster = GameLogic
            .Entities.GetEntities()
            .FirstOrDefault(one => !GameLogic.IsHeroTeam(one) && !one.GetIsDead());
        // The extra point makes two full blows enough: of 100 health each takes 51.
        monster?.ChangeHP(hero, -monster.m_EntityData.MaxHP / 2 - 1);
    }
}
