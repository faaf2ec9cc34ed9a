/*
 * Fills a page of sample buttons, badges and prices, and gives each a simple answer to a press.
 * Created does the wiring; the states live in two fields and in locals that the handlers capture,
 * so nothing is saved or bought. Enabled puts the switch back to its kept state.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>Buttons in all their ways, badges, and prices.</summary>
public sealed class WidgetButtons : Component
{
    public ButtonCtrl[] Way = [];
    public ButtonCtrl Locked = null!;
    public ButtonCtrl Unlock = null!;
    public ButtonGoldCtrl Cheap = null!;
    public ButtonGoldCtrl Dear = null!;
    public ButtonSwitchCtrl Switch = null!;
    public RedNodeCtrl[] News = [];

    /// <summary>
    /// News takes its kinds from here by position, so it may hold at most seven badges.
    /// </summary>
    static readonly RedNodeType[] kinds =
    [
        RedNodeType.eRedCount,
        RedNodeType.eRedEmpty,
        RedNodeType.eRedWear,
        RedNodeType.eRedUp,
        RedNodeType.eGreenCount,
        RedNodeType.eGreenUp,
        RedNodeType.eWarning,
    ];
    bool on = true;
    /// <summary>
    /// Must match the SetEnable(false) in Created, or the first press on Unlock would change
    /// nothing.
    /// </summary>
    bool open;

    protected override void Created()
    {
        foreach (var way in Way)
            CountPresses(way);
        Locked.SetEnable(false);
        Locked.onClick = static () => TipsUIManager.Instance.Show(ETips.Tips_AlreadyBuy);
        Locked.onDisable = static () => TipsUIManager.Instance.Show(Say("请先通过该章节"));
        Unlock.onClick = () =>
        {
            open = !open;
            Locked.SetEnable(open);
        };
        Cheap.SetCanRed(false);
        Price(Cheap, 250);
        Price(Dear, 9999999);
        Switch.onClick = () =>
        {
            on = !on;
            Switch.SetSwitch(on);
        };
        // The counts start at 3, so seven badges show 3 to 9.
        for (int i = 0; i < News.Length; i++)
            ShowNews(News[i], kinds[i], i + 3);
    }

    protected override void Enabled() => Switch.SetSwitch(on);

    static void CountPresses(ButtonCtrl way)
    {
        // A local, so each button counts for itself. Without a label below it, a press would
        // throw.
        int presses = 0;
        var count = way.Node.GetBelow<Label>(true)!;
        way.onClick = () => count.Text = $"x{++presses}";
    }

    /// <summary>
    /// The press shows the same tip whatever the amount; no balance is looked at.
    /// </summary>
    static void Price(ButtonGoldCtrl button, int amount)
    {
        button.SetCurrency(CurrencyType.Gold);
        button.SetGold(amount);
        button.onClick = static () => TipsUIManager.Instance.Show(ETips.Tips_GoldNotEnough);
    }

    // A press reads the news, the next one brings them back.
    static void ShowNews(RedNodeCtrl news, RedNodeType kind, int count)
    {
        // With a count of 3, presses give 0, 3, 0 and so on.
        bool read = false;
        news.SetType(kind);
        news.Value = count;
        news.Get<ButtonCtrl>()!.onClick = () =>
        {
            read = !read;
            news.Value = read ? 0 : count;
        };
    }
}
