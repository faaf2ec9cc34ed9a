/*
 * Announce registers a proxy with the level and opens the window; OnOpen takes the data, removes
 * the proxy and reveals the title, the level and one line per currency in turn. The rewards are
 * granted on the way, unless the opener did so through GrantRewards and passed on the result. The
 * hint for closing appears after the last part. mTransfer holds the data until OnClose, which
 * clears it and runs the opener's callback.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class LevelUpMediator() : MediatorBase("LevelUpUIPanel");

public sealed class LevelUpProxy(LevelUpProxy.Transfer data) : Proxy(nameof(LevelUpProxy), data)
{
    public sealed class Transfer
    {
        public int level;
        public Action? onclose;

        /// <summary>The level's currencies, where the opener has granted them. Otherwise the window grants them.</summary>
        public List<Drop_DropModel.DropData>? granted;
    }
}

/// <summary>Celebrates a new player level and grants its rewards. The game stands still meanwhile.</summary>
public sealed class LevelUpUICtrl : MediatorCtrlBase
{
    const float ShowScale = 1.5f;
    const float PopSeconds = .225f;
    /// <summary>
    /// The time from one part to the next: .225 seconds of pop and .075 of rest.
    /// </summary>
    const float StepSeconds = .3f;
    const float LineHeight = 92;

    static readonly WindowArguments.Faults faults = new("WindowID_LevelUp LevelUpProxy dont transfer!");

    public Node LevelUpItem = null!;
    public Node LevelItem = null!;
    public Node rewardparent = null!;
    public Node copyreward = null!;
    public Label Text_LevelUp = null!;
    public Label Text_Level = null!;
    public UILineCtrl mLineCtrl = null!;
    public TapToCloseCtrl mCloseCtrl = null!;

    /// <summary>
    /// The hint's height as laid out, kept because LowerHintBelow moves the hint and a later
    /// opening may need it back.
    /// </summary>
    float hintHeight;
    LocalVessaObjctPool mPool = null!;
    LevelUpProxy.Transfer? mTransfer;
    Tween? reveal;

    public static void Announce(int level, Action? onClose, List<Drop_DropModel.DropData>? granted = null)
    {
        // The proxy is registered before the window opens, because OnOpen looks for it there.
        Facade.Instance.RegisterProxy(
            new LevelUpProxy(
                new()
                {
                    level = level,
                    onclose = onClose,
                    granted = granted,
                }
            )
        );
        WindowUI.ShowWindow(WindowID.WindowID_LevelUp);
    }

    /// <returns>The currencies among the level's rewards.</returns>
    public static List<Drop_DropModel.DropData> GrantRewards(int level)
    {
        var currencies = new List<Drop_DropModel.DropData>();
        // A level without a row in the table grants nothing and gives an empty list.
        foreach (string text in LocalModelManager.Instance.Character_Level.GetBeanById(level)?.Rewards ?? [])
        {
            var reward = Drop_DropModel.GetDropOne(text);
            int count = reward.count; // a range is rolled at every reading
            LocalSave.Instance.Modify_drop($"{reward.type},{reward.id},{count}");
            // Each reward is granted, but only currencies are returned, as the window's lines can
            // show nothing else.
            if ((PropType)reward.type == PropType.eCurrency)
                currencies.Add(new(PropType.eCurrency, reward.id, count));
        }
        return currencies;
    }

    public override void OnInit()
    {
        mPool = LocalVessaObjctPool.Create(Node);
        mPool.CreateCache<GoldTextCtrl>(copyreward);
        mCloseCtrl.OnClose = CloseWindow;
        hintHeight = mCloseCtrl.child.Rect!.Place.Y;
    }

    public override void OnOpen()
    {
        if (!WindowArguments.Take(nameof(LevelUpProxy), nameof(LevelUpProxy), ref mTransfer, faults))
        {
            CloseWindow();
            return;
        }
        Facade.Instance.RemoveProxy(nameof(LevelUpProxy)); // a level pays once
        SoundUIType.eReward.Play();
        Text_Level.Text = mTransfer.level.ToString();
        // The rewards are granted while this list is built, before the reveal starts, so they do
        // not depend on the animation being seen to its end.
        Reveal([
            LevelUpItem,
            LevelItem,
            mLineCtrl.Node,
            .. MakeLines(mTransfer.granted ?? GrantRewards(mTransfer.level)),
        ]);
    }

    public override void OnClose()
    {
        if (mTransfer is not { } shown)
            return;
        // Cleared before the callback runs, so that a callback announcing another level does not
        // get its new data wiped.
        mTransfer = null;
        reveal?.Kill();
        shown.onclose?.Invoke();
    }

    public override void OnLanguageChange()
    {
        Text_LevelUp.Text = Say("levelup_title", mTransfer?.level);
        mLineCtrl.SetFontSize(40);
        mLineCtrl.SetText(Say("levelup_rewards"));
    }

    static void CloseWindow() => WindowUI.CloseWindow(WindowID.WindowID_LevelUp);

    List<Node> MakeLines(List<Drop_DropModel.DropData> currencies)
    {
        // Lines from an earlier opening go back to the pool before new ones are drawn from it.
        mPool.Collect<GoldTextCtrl>();
        var lines = new List<Node>();
        foreach (var reward in currencies)
        {
            var line = mPool.DeQueue<GoldTextCtrl>()!;
            line.SetCurrencyType(reward.id);
            line.SetAdd(reward.count);
            line.Node.Nest(rewardparent);
            // The count is read before the line is added, so lines stand at 0, -92 and -184.
            line.Node.Rect!.Place = new Vector2(0, -LineHeight * lines.Count);
            lines.Add(line.Node);
        }
        LowerHintBelow(lines.Count);
        return lines;
    }

    /// <summary>On a short screen a third reward reaches down to the hint.</summary>
    void LowerHintBelow(int lines)
    {
        const float Gap = 8;
        var hint = mCloseCtrl.child.Rect!;
        // The foot of the last line, measured from the window's bottom edge. With a height of
        // 1280, the parent at 0 and 3 lines it is 640 - 92 * 2.5 = 410.
        float lastFoot = Node.Rect!.Height / 2 + rewardparent.Rect!.Place.Y - LineHeight * (lines - .5f);
        // The smaller value wins, so the hint only ever moves down from its laid-out height.
        hint.Place = new Vector2(0, Math.Min(hintHeight, lastFoot - Gap - hint.Height));
    }

    void Reveal(Node[] parts)
    {
        mCloseCtrl.Show(false);
        // Unscaled time keeps the reveal running while the game stands still.
        reveal = Tweens.Sequence(this).Unscaled();
        foreach (var part in parts)
        {
            // The loop shrinks all parts to nothing at once, while the steps it queues bring them
            // back one at a time. Three headings and two rewards take 5 * .3 = 1.5 seconds.
            part.LocalScale = Vector3.Zero;
            reveal
                .Call(() => part.LocalScale = new Vector3(ShowScale))
                .Then(Tweens.To(static () => ShowScale, scale => part.LocalScale = new Vector3(scale), 1, PopSeconds))
                .Wait(StepSeconds - PopSeconds);
        }
        reveal.Call(() => mCloseCtrl.Show(true));
    }
}

/// <summary>The player's next level of those that pay the most.</summary>
public sealed class LevelUpExample : WindowExample
{
    public override void Open()
    {
        var levels = LocalModelManager.Instance.Character_Level.GetAllBeans();
        int most = levels.Max(static row => row.Rewards.Length);
        int[] richest = [.. levels.Where(row => row.Rewards.Length == most).Select(static row => row.ID)];
        int reached = LocalSave.Instance.GetLevel();
        // If levels 5 and 9 pay the most, a player at level 5 sees 9; at level 9 none is left
        // above, so the last one, 9, is shown again.
        LevelUpUICtrl.Announce(richest.FirstOrDefault(level => level > reached, richest[^1]), null);
    }
}
