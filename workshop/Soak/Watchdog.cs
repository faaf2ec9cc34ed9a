/*
 * Judges the state of the running game at each look and answers with the first trouble it finds.
 * Broken sums, gear and records count at once; other states are common for a moment and count only
 * when Lasting has seen them in enough looks in a row. The counts, the last tap count and the last
 * progress of the fight are kept between looks, so Look must be called once a second, and each
 * start of the game needs its own watchdog.
 */
using Engine.Steps;
using Kilnheart;

namespace Workshop.Soaking;

/// <summary>Looks once a second for what must never be so, or not for long. One for each start of the game.</summary>
sealed class Watchdog
{
    /// <summary>
    /// The limits are numbers of looks, and so seconds only at one look a second.
    /// </summary>
    const int LockedSeconds = 30;
    const int PauseSeconds = 10;
    const int LostSeconds = 300;
    const int StuckSeconds = 180;
    const int OutsideSeconds = 2;
    const int BeneathSeconds = 2;

    /// <summary>From the middle of the nearest cell; the niche of the open door is nearer.</summary>
    const float OutsideDistance = 1.6f;
    const int WrongBarSeconds = 30;

    readonly Dictionary<string, int> secondsByTrouble = [];
    (int Room, int Monsters, long Health) progress;
    int tapsBefore;

    static LocalSave Save => LocalSave.Instance;

    /// <summary>What is wrong; none if all is well.</summary>
    /// <param name="isHeadingHome">The player is trying to get to the battle page, or back into the fight.</param>
    /// <param name="taps">On buttons in reach, so far. A button may be in reach between two looks only.</param>
    public string? Look(bool isHeadingHome, int taps)
    {
        // Compared before the new count is stored. A single tap since the last look proves that
        // the input was not locked.
        bool hasTapped = taps != tapsBefore;
        tapsBefore = taps;
        bool isFighting = Screen.IsFighting;
        bool isPausedByNobody = Clock.Scale != 1 && !Screen.IsCovered;
        var user = Save.GetUserInfo();
        bool isBarWrong =
            Screen.IsInMenu && !Screen.IsCovered && (user.Show_Gold != user.Gold || user.Show_Diamond != user.Diamond);
        // The chain stops at the first trouble, and the counts behind it then stand still. No
        // record of a run gives null, which is not false, and passes. While a run is open but not
        // fought, the count for a stuck run is neither raised nor reset: 100 seconds without
        // progress go on at 101 after a window closes.
        return Debt()
            ?? BrokenBag()
            ?? (Save.BattleIn?.FitsTables() == false ? "The record of the run would be dropped" : null)
            ?? Lasting("The input is locked", !hasTapped && Finger.Reachable().Count == 0, LockedSeconds)
            ?? Lasting("A pause stays", isPausedByNobody, PauseSeconds)
            ?? Lasting("The fight goes on beneath a window", Screen.IsFightHidden && Clock.Scale > 0, BeneathSeconds)
            ?? Lasting("Somebody has left the room", isFighting && IsAnybodyOutside(), OutsideSeconds)
            ?? Lasting("No way leads back", isHeadingHome && !isFighting, LostSeconds)
            ?? Lasting("The currency bar shows another sum", isBarWrong, WrongBarSeconds)
            ?? Lasting("Menu and run are open together", Screen.IsInMenu && Screen.IsInRun, PauseSeconds)
            ?? (
                Screen.IsInRun && !isFighting
                    ? null
                    : Lasting("The run is stuck", isFighting && !HasMovedOn(), StuckSeconds)
            );
    }

    /// <summary>
    /// Counts looks in a row under the text of the trouble, so each check needs its own text. One
    /// good look resets it. With a limit of 2, the third bad look in a row is the first to be
    /// reported.
    /// </summary>
    string? Lasting(string trouble, bool isSo, int mostSeconds)
    {
        int seconds = isSo ? secondsByTrouble.GetValueOrDefault(trouble) + 1 : 0;
        secondsByTrouble[trouble] = seconds;
        return seconds > mostSeconds ? trouble : null;
    }

    /// <summary>
    /// Stores the new progress as it compares, so it must run at most once a look. A change of
    /// room, of the number of monsters or of their summed health counts, healing too: from (3, 5,
    /// 1200) to (3, 5, 1180) is progress.
    /// </summary>
    bool HasMovedOn()
    {
        var monsters = GameLogic.Entities.GetEntities();
        var before = progress;
        progress = (
            GameLogic.Room?.GetCurrentRoomID() ?? 0,
            monsters.Count,
            monsters.Sum(monster => monster.m_EntityData.CurrentHP)
        );
        return progress != before;
    }

    /// <summary>
    /// Turns each position into its cell and back into the world, and measures the gap. It needs a
    /// hero, so Look calls it only during a fight.
    /// </summary>
    static bool IsAnybodyOutside()
    {
        var map = GameLogic.Map;
        return GameLogic
            .Entities.GetEntities()
            .Append(GameLogic.Self!)
            .Select(actor => actor.position)
            .Any(at => Ballistics.GroundDistance(at, map.GetWorldPosition(map.GetRoomXY(at))) > OutsideDistance);
    }

    /// <summary>
    /// Names only the first balance below zero; zero is allowed. Where two or more counters share
    /// an entry, the smallest stands for them, so one negative counter is enough.
    /// </summary>
    static string? Debt()
    {
        var user = Save.GetUserInfo();
        (string Name, long Amount)[] balances =
        [
            ("gold", user.Gold),
            ("diamonds", user.Diamond),
            ("shown gold", user.Show_Gold),
            ("shown diamonds", user.Show_Diamond),
            ("energy", user.Key),
            ("experience", user.Exp),
            ("revives", user.reborncount),
            ("chest credits", Math.Min(user.DiamondNormalExtraCount, user.DiamondLargeExtraCount)),
            ("energy videos", user.AdKeyCount),
            ("guard fights", user._campGuardCount),
            ("exchanges", user.exchangenum.Min()),
            .. Save.GetTreasureCurrencyInfo().mList.Select(good => ($"good {good.Key}", (long)good.Value)),
            .. Save.mEquip.list.Values.Select(piece => ($"piece {piece.EquipID}", (long)piece.Count)),
        ];
        return balances
            .Where(balance => balance.Amount < 0)
            .Select(balance => $"The balance of {balance.Name} is negative")
            .FirstOrDefault();
    }

    /// <summary>
    /// Empty slots are skipped; any other worn id must be found in the bag. A gem may be listed
    /// once over all pieces: ids 7, 9, 7 leave two distinct ones of three and are reported.
    /// </summary>
    static string? BrokenBag()
    {
        var bag = Save.mEquip;
        if (bag.wears.Values.Any(slots => slots.Exists(id => !string.IsNullOrEmpty(id) && bag.Get(id) == null)))
            return "A hero wears a piece that is gone";
        var inlaid = bag.list.Values.SelectMany(piece => piece.mosaicaGem.Values).Select(gem => gem.UniqueID).ToList();
        return inlaid.Distinct().Count() < inlaid.Count ? "A gem sits in two sockets" : null;
    }
}
