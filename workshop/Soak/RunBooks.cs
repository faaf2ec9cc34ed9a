using Engine.Objects;
using Kilnheart;
using TableTool;

namespace Workshop.Soaking;

/// <summary>
/// Keeps the books of runs, apart from the game's own record. What a run has for good, and nothing else, must be there after
/// a restart, and its end pays what it has earned.
/// </summary>
sealed class RunBooks
{
    /// <summary>How far back a killed program may fall: the save is written at most every two seconds.</summary>
    const int FramesOfAKill = 130;
    const int Rounding = 1;

    /// <summary>What the player owns outside of the run.</summary>
    readonly record struct Purse(long Gold, long Diamonds, int Pieces, int Revives)
    {
        static LocalSave Save => LocalSave.Instance;

        public static Purse Now =>
            new(Save.GetGold(), Save.GetDiamond(), Save.mEquip.list.Count, Save.GetUserInfo().reborncount);
    }

    readonly record struct Gains(int Gold, long Energy, int Kills, int Pieces, int Goods)
    {
        public static Gains Now =>
            new(
                (int)Run.GetEarnedGold(),
                GameLogic.Self!.m_EntityData.CurrentMp,
                Run.GetKillMonsters() + Run.GetKillBoss(),
                LocalSave.Instance.BattleIn!.equips.Sum(static piece => piece.Count),
                Run.GetTreasures().Sum(static good => good.num)
            );

        public bool IsLike(Gains other) =>
            Math.Abs(Gold - other.Gold) <= Rounding && this with { Gold = 0 } == other with { Gold = 0 };
    }

    /// <param name="Kept">By a run that goes on after a restart.</param>
    /// <param name="Fallen">What the run ends with if its fallen hero is not revived; none while he stands.</param>
    readonly record struct Page(Purse Purse, Gains? Kept, Gains? Fallen);

    readonly List<Page> pages = [];
    List<Page> pagesBefore = [];
    bool isResumed;
    float goldTaken;
    bool isResultOpen;

    static BattleModuleData Run => GameLogic.BattleData;
    static LocalSave Save => LocalSave.Instance;

    static bool IsRunOn =>
        Save.BattleIn?.GetHaveBattle() == true
        && GameLogic.Self.Exists()
        && GameLogic.Release.Game.RoomState == RoomState.Runing;

    /// <summary>Call it after every step. The answer is what is wrong, if anything is.</summary>
    public string? Look()
    {
        var last = pages.Count > 0 ? pages[^1] : default;
        bool hasOpened = !isResultOpen && WindowUI.IsWindowOpened(WindowID.WindowID_GameOver);
        isResultOpen = WindowUI.IsWindowOpened(WindowID.WindowID_GameOver);
        var purse = Purse.Now;
        string? trouble =
            hasOpened && GameLogic.Self.Exists() ? CheckResult(purse.Gold - last.Purse.Gold)
            : pages.Count == 0 && pagesBefore.Count > 0 && !pagesBefore.Exists(page => page.Purse == purse)
                ? $"A restart changes the purse from {pagesBefore[^1].Purse} to {purse}"
            : null;
        isResumed |= GameLogic.Self.Exists() && Save.BattleIn_In;
        if (IsRunOn && !isResumed)
            pagesBefore.Clear(); // the player has refused to go on
        Gains? kept = null;
        Gains? fallen = null;
        if (IsRunOn && Save.BattleIn_In)
        {
            // The hero lies where he had fallen before the restart.
            kept = pagesBefore.LastOrDefault().Kept;
            fallen = pagesBefore.LastOrDefault().Fallen;
        }
        else if (IsRunOn)
        {
            var now = Gains.Now;
            if (pagesBefore.Count > 0)
                trouble ??= CheckResumed(now);
            kept = KeptOf(now, last.Kept);
            fallen = GameLogic.Self!.GetIsDead() ? now : null;
            goldTaken = Run.GetGold();
        }
        pages.Add(new(purse, kept, fallen));
        if (pages.Count > FramesOfAKill)
            pages.RemoveAt(0);
        return trouble;
    }

    /// <summary>The program ends, and is started again.</summary>
    public void Restart(bool isKilled)
    {
        pagesBefore = isKilled ? [.. pages] : [.. pages.TakeLast(1)];
        pages.Clear();
        isResultOpen = false;
        isResumed = false;
    }

    /// <summary>Another player sits down.</summary>
    public void Forget()
    {
        pagesBefore.Clear();
        pages.Clear();
    }

    /// <summary>A room counts when it is cleared. Before that a run keeps only its finds, and what was taken outside of the fight.</summary>
    Gains KeptOf(Gains now, Gains? before)
    {
        if (GameLogic.Room?.IsCleared == true || before is not { } kept)
            return now;
        return now with
        {
            Gold = kept.Gold + (int)(Run.GetGold() - goldTaken),
            Energy = Math.Min(kept.Energy, now.Energy),
            Kills = kept.Kills,
        };
    }

    string? CheckResumed(Gains now)
    {
        var before = pagesBefore;
        pagesBefore = [];
        return before.Exists(page => page.Kept == null || page.Kept.Value.IsLike(now))
            ? null
            : $"A run with {before[^1].Kept} has {now} after a restart";
    }

    string? CheckResult(long paid)
    {
        var before = pagesBefore;
        pagesBefore = [];
        int earned = (int)Run.GetEarnedGold();
        if (
            before.Count > 0
            && !before.Exists(page => page.Fallen is not { } end || Math.Abs(end.Gold - earned) <= Rounding)
        )
            return $"A run that had ended with {before[^1].Fallen} ends with {earned} gold after a restart";
        int factor = Run.GetRewardType() switch
        {
            TurnTableType.Reward_Gold2 or TurnTableType.Reward_All2 => 2,
            TurnTableType.Reward_Gold3 or TurnTableType.Reward_All3 => 3,
            _ => 1,
        };
        bool isPlain = Run.mEnterSource == BattleSource.eWorld;
        return isPlain && paid != earned * factor ? $"A run that has earned {earned} gold pays {paid}" : null;
    }
}
