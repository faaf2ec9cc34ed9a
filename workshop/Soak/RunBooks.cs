using Engine.Objects;
using Kilnheart;
using TableTool;

namespace Workshop.Soaking;

/// <summary>
/// Keeps the books of runs, apart from the game's own record. After a restart a run must be the one that it was, and have what
/// it had for good and nothing else. Its end pays what it has earned.
/// </summary>
public sealed class RunBooks
{
    /// <summary>How far back a killed program may fall: the save is written at most every two seconds.</summary>
    const int FramesOfAKill = 130;
    const int Rounding = 1;

    /// <summary>What the player owns outside of the run.</summary>
    /// <param name="Spins">Of wheels, that are left of the day's. Another day brings new ones.</param>
    readonly record struct Purse(
        long Gold,
        long Diamonds,
        int Pieces,
        int Gems,
        long Goods,
        int Revives,
        int Level,
        int Spins,
        long Day
    )
    {
        static LocalSave Save => LocalSave.Instance;

        public static Purse Now =>
            new(
                Save.GetGold(),
                Save.GetDiamond(),
                Save.mEquip.list.Count,
                Save.mGem.list.Count,
                Camps.Goods.mList.Values.Sum(static count => (long)count),
                Save.GetUserInfo().reborncount,
                Save.GetLevel(),
                Save.BattleAd_Get(),
                Save.GetCurZeroPointTime()
            );

        public bool IsLike(Purse other) => this == (Day == other.Day ? other : other with { Day = Day, Spins = Spins });
    }

    /// <summary>Which run it is, whatever the menu has chosen since.</summary>
    readonly record struct Identity(GameMode Mode, int Activity, LevelModel Difficulty, int Chapter, int Hero)
    {
        public static Identity Now =>
            new(
                Run.GetMode(),
                Run.ActiveID,
                GameLauncher.Instance.curLevelModel,
                BattleModuleData.Level_CurrentStage,
                GameLogic.Self!.ClassID
            );

        /// <summary>The first thing that is another one now; null for none.</summary>
        public string? ChangeTo(Identity now) =>
            Change("mode", Mode, now.Mode)
            ?? Change("activity", Activity, now.Activity)
            ?? Change("difficulty", Difficulty, now.Difficulty)
            ?? Change("chapter", Chapter, now.Chapter)
            ?? Change("hero", Hero, now.Hero);

        string? Change<T>(string what, T before, T now) =>
            Equals(before, now)
                ? null
                : $"A restart changes the {what} of a run from {before} to {now} ({Mode}, {Difficulty} difficulty)";
    }

    readonly record struct Gains(float Gold, long Energy, int Kills, int Pieces, int Goods, string Skills)
    {
        public static Gains Now =>
            new(
                Run.GetEarnedGold(),
                GameLogic.Self!.m_EntityData.CurrentMp,
                Run.GetKillMonsters() + Run.GetKillBoss(),
                LocalSave.Instance.BattleIn!.equips.Sum(static piece => piece.Count),
                Run.GetTreasures().Sum(static good => good.num),
                string.Join(" ", GameLogic.Self!.GetSkillList().Order())
            );

        public bool IsLike(Gains other) =>
            Math.Abs(Gold - other.Gold) <= Rounding && this with { Gold = 0 } == other with { Gold = 0 };
    }

    /// <param name="Kept">By a run that goes on after a restart.</param>
    /// <param name="AtEnd">By one that ends: its hero has fallen and is not revived.</param>
    readonly record struct Page(Gains Kept, Gains AtEnd);

    List<Purse> purses = [];
    List<Purse> pursesBefore = [];
    List<Identity> runs = [];
    List<Identity> runsBefore = [];
    List<Page> pages = [];
    List<Page> pagesBefore = [];
    EntityHero? hero;
    bool isResumed;
    bool isResultOpen;

    /// <summary>
    /// After the restart the hero lay where he had fallen. A skill that is chosen meanwhile is not written down: the next
    /// restart offers the choice again.
    /// </summary>
    bool hasLain;

    /// <summary>The energy that a hero came with. He may use a treasure before he has landed.</summary>
    long energyFound;

    /// <summary>What lies in a cleared room is the run's already.</summary>
    float goldBooked;

    /// <summary>What the run had earned a frame ago: the result doesn't pay a monster that falls in the same frame after it.</summary>
    int earnedBefore;

    /// <summary>Frames since the menu has told a piece of news.</summary>
    readonly Dictionary<string, int> newsAge = [];

    /// <summary>The challenge whose first victory pays a prize. The result moves on to the next.</summary>
    int challengeDue;

    /// <summary>Runs that have gone on, or have ended, after a restart.</summary>
    public int Restarts { get; private set; }

    /// <summary>A chapter that is being announced, and heroes who wait for their welcome.</summary>
    static IEnumerable<string> News =>
        Save
            .mGuideData.mHeroesToGreet.Select(static hero => $"Hero {hero}")
            .Concat(
                WindowUI.IsWindowOpened(WindowID.WindowID_UnlockStage)
                    ? [$"Chapter {Chapters.Chosen} in {GameLauncher.Instance.curLevelModel} difficulty"]
                    : []
            );

    static BattleModuleData Run => GameLogic.BattleData;
    static bool IsCleared => GameLogic.Room?.IsCleared == true;
    static LocalSave Save => LocalSave.Instance;

    static bool IsRecorded => Save.BattleIn?.GetHaveBattle() == true && GameLogic.Self.Exists();
    static bool IsRunOn => IsRecorded && GameLogic.Release.Game.RoomState is RoomState.Runing or RoomState.Throughing;

    /// <summary>Call it after every step. The answer is what is wrong, if anything is.</summary>
    public string? Look()
    {
        var purse = Purse.Now;
        string? trouble = CheckPurse(purse) ?? CheckNews();
        bool hasEnded = !isResultOpen && WindowUI.IsWindowOpened(WindowID.WindowID_GameOver);
        isResultOpen = WindowUI.IsWindowOpened(WindowID.WindowID_GameOver);
        if (GameLogic.Self is { } current && current != hero)
        {
            hero = current;
            isResumed = Save.BattleIn_In;
            pages = [];
            energyFound = current.m_EntityData.CurrentMp;
            if (!isResumed)
                pagesBefore = []; // that run has been given up, or refused
            else if (runsBefore.Count > 0 && !runsBefore.Contains(Identity.Now))
                trouble ??= runsBefore[^1].ChangeTo(Identity.Now);
        }
        if (hasEnded)
            trouble ??= CheckResult(purses[^1], purse);
        else if (IsRunOn && Save.BattleIn_In)
            hasLain = true;
        else if (IsRunOn)
            trouble ??= CheckRun(Gains.Now);
        if (IsRunOn)
            earnedBefore = (int)Run.GetEarnedGold();
        if (IsRecorded)
            Add(runs, Identity.Now);
        Add(purses, purse);
        challengeDue = Save.Challenge_GetID();
        return trouble;
    }

    /// <summary>The program ends, and is started again.</summary>
    public void Restart(bool isKilled)
    {
        int kept = isKilled ? FramesOfAKill : 1;
        pursesBefore = [.. purses.TakeLast(kept)];
        purses = [];
        if (runs.Count > 0)
            runsBefore = [.. runs.TakeLast(kept)];
        runs = [];
        if (pages.Count > 0)
            pagesBefore = [.. pages.TakeLast(kept)];
        pages = [];
        isResumed = false;
        isResultOpen = false;
        hasLain = false;
        foreach (string news in newsAge.Keys.Where(news => newsAge[news] < FramesOfAKill))
            newsAge.Remove(news); // the game may have forgotten that it has told it
    }

    /// <summary>Another player sits down.</summary>
    public void Forget()
    {
        pursesBefore = [];
        runsBefore = [];
        pagesBefore = [];
        newsAge.Clear();
    }

    static void Add<T>(List<T> notes, T note)
    {
        notes.Add(note);
        if (notes.Count > FramesOfAKill)
            notes.RemoveAt(0);
    }

    string? CheckPurse(Purse purse) =>
        purses.Count > 0 || pursesBefore.Count == 0 || pursesBefore.Exists(purse.IsLike)
            ? null
            : $"A restart changes the purse from {pursesBefore[^1]} to {purse}";

    string? CheckNews()
    {
        foreach (string news in newsAge.Keys)
            newsAge[news]++;
        foreach (string news in News)
        {
            if (newsAge.GetValueOrDefault(news) > FramesOfAKill)
                return $"{news} is announced again";
            newsAge[news] = 0;
        }
        return null;
    }

    string? CheckRun(Gains now)
    {
        string? trouble = null;
        if (isResumed && pagesBefore.Count > 0)
        {
            Restarts++;
            bool isSkillOpen = hasLain || WindowUI.IsWindowOpened(WindowID.WindowID_ChooseSkill);
            var found = now with { Energy = energyFound };
            if (isSkillOpen)
                found = found with { Skills = pagesBefore[^1].Kept.Skills };
            if (!pagesBefore.Exists(page => page.Kept.IsLike(found)))
                trouble = $"A run with {pagesBefore[^1].Kept} has {found} after a restart";
            pages = pagesBefore; // a kill in the next moments brings them back
        }
        pagesBefore = [];
        var kept = KeptOf(now);
        Add(pages, new(kept, GameLogic.Self!.GetIsDead() ? now : kept));
        goldBooked = IsCleared ? now.Gold : Run.GetGold();
        return trouble;
    }

    string? CheckResult(Purse before, Purse after)
    {
        var restarted = pagesBefore;
        pagesBefore = [];
        pages = [];
        int earned = (int)Run.GetEarnedGold();
        if (isResumed && restarted.Count > 0)
        {
            Restarts++;
            if (!restarted.Exists(page => Math.Abs(page.AtEnd.Gold - earned) <= Rounding))
                return $"A run that had ended with {restarted[^1].AtEnd} ends with {earned} gold after a restart";
        }
        int factor = Run.GetRewardType() switch
        {
            TurnTableType.Reward_Gold2 or TurnTableType.Reward_All2 => 2,
            TurnTableType.Reward_Gold3 or TurnTableType.Reward_All3 => 3,
            _ => 1,
        };
        long paid = after.Gold - before.Gold;
        bool paysMore = after.Level > before.Level || Run.ActiveID == challengeDue;
        bool paysNothing = Run.GetMode() is GameMode.eMatchDefenceTime or GameMode.eChallengeHangUp;
        return !paysMore && !paysNothing && paid != earned * factor && paid != earnedBefore * factor
            ? $"A run that has earned {earned} gold pays {paid}"
            : null;
    }

    /// <summary>
    /// A room counts when it is cleared. Before that the run keeps only its finds, and gold that did not lie in the room.
    /// </summary>
    Gains KeptOf(Gains now)
    {
        if (IsCleared || pages.Count == 0)
            return now;
        var kept = pages[^1].Kept;
        return now with
        {
            Gold = kept.Gold + Run.GetGold() - goldBooked,
            Energy = Math.Min(kept.Energy, now.Energy),
            Kills = kept.Kills,
        };
    }
}
