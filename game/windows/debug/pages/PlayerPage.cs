/*
 * Drives the debug panel for the player's save from two tables, counts and things: Open turns
 * their entries into buttons, and Entered looks up a typed first word in the same tables, so a new
 * entry works both ways. The changes go through LocalSave, except hours and days, which replace
 * Clock.Calendar. Frame rewrites the summary at intervals. The clock offset is static, so it
 * outlasts the page until Game.Resetting clears it.
 */
using System.Globalization;
using System.Text;

namespace Kilnheart;

/// <summary>
/// All that the player has, to look at and to change. What stands on a button can also be typed with any number: "gold
/// 5000", "gem 40001".
/// </summary>
public sealed class PlayerPage : ToolPage
{
    const float Every = .25f;

    /// <summary>The calendar as it was before it was moved.</summary>
    static Func<DateTimeOffset>? real;
    /// <summary>
    /// Sum of the moves made since the last reset; zero means the calendar is unmoved.
    /// </summary>
    static TimeSpan ahead;
    /// <summary>
    /// Read anew at each use, so the lambdas in the static tables hold no particular save instance.
    /// </summary>
    static LocalSave Save => LocalSave.Instance;

    /// <summary>Counted things: what a press on the button changes, and how.</summary>
    static readonly (string Name, int Step, Action<int> Change)[] counts =
    [
        ("gold", 1000, n => Save.Modify_Gold(n, true)),
        ("diamonds", 100, n => Save.Modify_Diamond(n, true)),
        ("keys", 5, n => Save.Modify_Key(n, true)),
        ("experience", 100, n => Save.Modify_Exp(n, true)),
        ("level", 1, n => Save.SetLevel(Math.Max(1, Save.GetLevel() + n))),
        ("chapters", 1, OpenChapters),
        ("hours", 1, n => MoveClock(TimeSpan.FromHours(n))),
        ("days", 1, n => MoveClock(TimeSpan.FromDays(n))),
    ];

    /// <summary>Things with a number of their own; without one that exists, any.</summary>
    static readonly (string Name, Action<int> Give)[] things =
    [
        (
            "equipment",
            id =>
                Save.AddProp(
                    new Drop_DropModel.DropData(
                        PropType.eEquip,
                        Any(id, LocalModelManager.Instance.Equip_equip.GetBeanKeyList()),
                        1
                    )
                )
        ),
        (
            "gem",
            id =>
                Save.AddGemProp(
                    new()
                    {
                        m_nUniqueID = Utils.GenerateUUID(),
                        m_nGemID = (uint)Any(id, LocalModelManager.Instance.Gem_gem.GetBeanKeyList()),
                    }
                )
        ),
        ("hero", id => Save.SetUserHaveRole(Any(id, Heroes.All).ToString())),
    ];

    PeltoToolView view = null!;
    double next;

    /// <summary>
    /// Forgets the kept calendar along with the offset, so that the first move after a reset takes
    /// Clock.Calendar as its new base.
    /// </summary>
    static PlayerPage() =>
        Game.Resetting += static () =>
        {
            real = null;
            ahead = default;
        };

    public override string Name => "Player";
    public override int Order => 6;

    public override void Open(PeltoToolView view)
    {
        this.view = view;
        next = 0;
        view.AddField("gold 5000");
        foreach (var (name, step, change) in counts)
        {
            view.AddRow($"{name} +{step}", () => change(step));
            view.AddRow($"{name} -{step}", () => change(-step));
        }
        // The button passes 0, which Any replaces by a random id unless the table really has a 0.
        foreach (var (name, give) in things)
            view.AddRow(name, () => give(0));
        view.AddRow("throw one piece away", ThrowAway);
        view.AddRow("save, and start again", () => Restart(LocalSave.Restart));
        view.AddRow("kill, and start again", () => Restart(LocalSave.Kill));
    }

    public override void Entered(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // A missing or unreadable second word counts as 0: "gold" alone adds nothing, while "gem"
        // alone gives a random one. A minus sign is accepted, so "gold -500" takes gold away.
        int number = words.Length > 1 && int.TryParse(words[1], CultureInfo.InvariantCulture, out int n) ? n : 0;
        if (words.Length == 0)
            return;
        // Without a match Array.Find returns a default tuple, not null, so the pattern tests the
        // delegate inside it.
        if (Array.Find(counts, one => one.Name == words[0]) is { Change: { } change })
            change(number);
        else if (Array.Find(things, one => one.Name == words[0]) is { Give: { } give })
            give(number);
        else
            PeltoLog.Warning(string.Join(", ", counts.Select(one => one.Name).Concat(things.Select(one => one.Name))));
    }

    public override void Frame()
    {
        // Unscaled time keeps the summary going while the game is paused at scale 0.
        if (Clock.UnscaledTime < next)
            return;
        next = Clock.UnscaledTime + Every;
        view.Text.Text = Summary();
    }

    internal static string Summary()
    {
        var user = Save.GetUserInfo();
        var text = new StringBuilder();
        text.Append(
            $"gold {user.Gold}   diamonds {user.Diamond}   keys {user.Key}/{GameConfig.GetMaxKeyCount()}   level {user.Level} + {user.Exp}\n"
        );
        text.Append(
            $"hero {Save.CurRole} of {user.haveRole}   chapter {Save.mStage.CurrentStage}, {Save.mHardStage.CurrentStage} hard   best level {Save.mStage.MaxLevel}\n"
        );
        text.Append($"equipment {Save.mEquip.list.Count}: ")
            .AppendJoin(
                ", ",
                Save.mEquip.list.Values.Take(8)
                    .Select(one =>
                        $"{one.EquipID}{(one.Overlying ? $" x{one.Count}" : $" lv{one.Level}")}{(one.IsWear ? " worn" : "")}"
                    )
            )
            .Append('\n');
        text.Append($"gems {Save.mGem.list.Count}: ")
            .AppendJoin(", ", Save.mGem.list.Values.Take(8).Select(gem => gem.GemID))
            .Append('\n');
        // The offset shows only when there is one; 25 hours reads as 1:1:00:00.
        return text.Append($"clock {Clock.Now:yyyy-MM-dd HH:mm:ss}{(ahead == default ? "" : $", moved by {ahead:g}")}")
            .ToString();
    }

    static int Any(int id, IReadOnlyList<int> all) => all.Contains(id) ? id : all[GameLogic.Random(0, all.Count)];

    /// <summary>
    /// Counts from the current chapter and stays within 1 and the last one. From chapter 3, +1
    /// gives 4, and GetAllMaxLevel is asked for 3, the chapter before it; going below chapter 1
    /// asks for 0.
    /// </summary>
    static void OpenChapters(int more)
    {
        var stage = Save.mStage;
        var chapters = LocalModelManager.Instance.Stage_Level_stagechapter;
        stage.InitMaxLevel(
            chapters.GetAllMaxLevel(Math.Clamp(stage.CurrentStage + more, 1, chapters.GetMaxChapter()) - 1)
        );
    }

    static void MoveClock(TimeSpan by)
    {
        ahead += by;
        // Kept on the first move only. Later moves wrap this same function and not the wrapped
        // one, which would add the offset twice. A day forward and an hour back leave 23 hours; a
        // sum of zero puts the kept function back.
        var unmoved = real ??= Clock.Calendar;
        Clock.Calendar = ahead == default ? unmoved : () => unmoved() + ahead;
        Facade.Instance.SendNotification(NotifyConst.PUB_UI_UPDATE_CURRENCY);
    }

    /// <summary>
    /// Takes the last unworn piece in the list's own order; if all are worn, nothing happens.
    /// </summary>
    static void ThrowAway()
    {
        if (Save.mEquip.list.Values.LastOrDefault(one => !one.IsWear) is { } one)
            Save.Equip_Remove(one.UniqueID);
    }

    static void Restart(Action end)
    {
        // Must come first: the steps below fetch the save again and set up whatever this call
        // leaves behind.
        end();
        Save.InitData();
        Save.BattleIn_CheckInit();
        Facade.Instance.SendNotification(NotifyConst.PUB_UI_UPDATE_CURRENCY);
    }
}
