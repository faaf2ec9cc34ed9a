/*
 * Plays the opening of a chest and then offers another. Show registers the contents and opens or
 * restarts the window; OnOpen takes them and builds one sequence, show, to which AddSingle or
 * AddTen and then AddEnding append their steps. Start values are set while the sequence is being
 * built, and its steps switch the nodes on. Button_Hurry finishes the sequence, and closing or
 * restarting kills it. Retry hands back to the opener through retry_callback.
 */
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

public sealed class BoxOpenSingleMediator() : MediatorBase("BoxOpenSingleUIPanel");

/// <summary>A chest of the shop gives up its prize, or ten of them. They are in the player's bag already.</summary>
public sealed class BoxOpenSingleUICtrl : MediatorCtrlBase
{
    const WindowID Window = WindowID.WindowID_BoxOpenSingle;
    const float LidSeconds = .1f;
    const float EndingSeconds = .25f;

    /// <summary>Prizes of this quality and above come with confetti.</summary>
    const int RareQuality = 4;

    public Label Text_Title = null!;
    public Node titleparent = null!;
    public BoxOpenBoxAniCtrl mBoxCtrl = null!;
    public BoxOpenSingleRetryCtrl mRetryCtrl = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Hurry = null!;

    /// <summary>Holds both views. It sinks towards the dais when the chest has gone.</summary>
    public Node Prizes = null!;
    public float SinkDepth;
    public Node effect_light = null!;
    public Image LightTint = null!;
    public Node Confetti = null!;

    public Node obj_Normal = null!;
    public PrizeCard equipparent = null!;
    public Group nameparent = null!;
    public Label Text_Name = null!;
    public Label Text_Quality = null!;
    public Label Text_Info = null!;

    public Node obj_Special = null!;
    public ShopRewardItem[] RewardItem = [];

    BoxOpenSingleProxy.Transfer? mTransfer;
    Tween? show;

    /// <summary>If the window is open it begins again where it is, so that the shop does not flash through.</summary>
    public static void Show(BoxOpenSingleProxy.Transfer transfer)
    {
        // Registered first, since both ways below lead to OnOpen, which takes it.
        Facade.Instance.RegisterProxy(new BoxOpenSingleProxy(transfer));
        if (WindowUI.PanelOf(Window) is { } panel)
            panel.GetBelow<BoxOpenSingleUICtrl>()!.Open();
        else
            WindowUI.ShowWindow(Window);
    }

    public override void OnInit()
    {
        Button_Close.onClick = static () => WindowUI.CloseWindow(Window);
        Button_Hurry.onClick = () => show?.Finish();
        mRetryCtrl.Button_Retry.Button.onClick = Retry;
    }

    public override void OnOpen()
    {
        // A restart may find the last run's sequence still going, and its steps would change the
        // stage under the new one.
        show?.Kill();
        mTransfer = RevealArguments.Take<BoxOpenSingleProxy.Transfer>(
            nameof(BoxOpenSingleProxy),
            nameof(BoxOpenSingleUICtrl),
            Window
        );
        if (mTransfer == null)
            return;
        // AddSingle takes the first prize, so there has to be one.
        if (mTransfer.data.Count == 0)
        {
            SdkManager.Bugly_Report(nameof(BoxOpenUICtrl), "Transfer.data is null.");
            WindowUI.CloseWindow(Window);
            return;
        }

        // No more than there are cells: with ten cells, twelve drops show the first ten. More than
        // one prize uses the view for ten, even if there are just two.
        Prize[] prizes = [.. mTransfer.data.Take(RewardItem.Length).Select(static drop => new Prize(drop))];
        // After a restart the last run's nodes may still be active and Prizes still sunk, so both
        // are put back before the chest opens.
        ClearStage();
        Button_Hurry.Node.Active = true;
        // The chest's own sequence is carried on here. Its burst comes at 1.65 s, so LightUp
        // follows at about 1.75 s.
        show = mBoxCtrl.Open(new DiamondChest(mTransfer.boxtype)).Wait(LidSeconds).Call(LightUp);
        if (prizes.Length > 1)
            AddTen(show, prizes);
        else
            AddSingle(show, prizes[0]);
        AddEnding(show, mTransfer);
    }

    public override void OnClose() => show?.Kill();

    public override void OnLanguageChange() => Text_Title.Text = Say("Get_New_Prop");

    void ClearStage()
    {
        foreach (
            var node in (Node[])
                [titleparent, effect_light, Confetti, obj_Normal, obj_Special, mRetryCtrl.Node, Button_Close.Node]
        )
            node.Active = false;
        Prizes.Rect!.Place = Vector2.Zero;
    }

    void LightUp()
    {
        const float PopSeconds = .35f;
        mBoxCtrl.StandOpen();
        foreach (var node in (Node[])[titleparent, effect_light])
        {
            node.Active = true;
            node.ScaleTo(1, PopSeconds).From(Vector3.Zero).Ease(Ease.BackOut);
        }
    }

    /// <summary>The card rises from the chest as a silhouette, takes its colours, and gets its name.</summary>
    void AddSingle(Tween sequence, Prize prize)
    {
        const float RiseSeconds = .6f;
        const float ColourSeconds = .6f;
        const float NameSeconds = .1f;
        const float InfoSeconds = .3f;
        const float Swollen = 1.1f;

        // These values take effect at once, while obj_Normal is still off. The card waits small,
        // black and transparent, 480 below its place.
        var card = equipparent.Node;
        equipparent.Show(prize);
        equipparent.Tint = Colour.Black;
        card.Get<Group>()!.Opacity = 0;
        card.LocalScale = new Vector3(.3f);
        card.Rect!.Place = new Vector2(0, -480);
        LightTint.Colour = prize.Colour;
        Text_Name.Text = prize.Name;
        Text_Name.Colour = prize.TextColour;
        Text_Quality.Text = prize.QualityName;
        Text_Quality.Colour = prize.TextColour;
        Text_Info.Text = prize.Story;
        Text_Info.Colour = Colour.White.WithAlpha(0);
        nameparent.Opacity = 0;
        nameparent.Node.LocalScale = new Vector3(1.5f);

        // The card rises for .6 s and takes its colours in .6 s, then come the name in .1 s and
        // the story in .3 s: 1.6 s in all. Steps added with And run beside the one before.
        sequence
            .Call(() => obj_Normal.Active = true)
            .Then(card.ScaleTo(Swollen, RiseSeconds))
            .And(card.PlaceYTo(0, RiseSeconds).Ease(Ease.QuintOut))
            .And(card.FadeTo(1, RiseSeconds).Ease(Ease.QuintOut))
            .Call(() => Cheer(prize))
            .Then(card.ScaleTo(1, ColourSeconds))
            .And(Tweens.To(() => equipparent.Tint, tint => equipparent.Tint = tint, Colour.White, ColourSeconds))
            .Call(() => nameparent.Opacity = 1)
            .Then(nameparent.Node.ScaleTo(1, NameSeconds).Ease(Ease.Linear))
            .Then(Text_Info.Node.FadeTo(1, InfoSeconds).Ease(Ease.Linear));
    }

    void AddTen(Tween sequence, Prize[] prizes)
    {
        const float PopSeconds = .2f;
        const float PauseSeconds = .3f;

        // The best prize lends the light its colour; among equals it is the first.
        LightTint.Colour = prizes.MaxBy(static prize => prize.Quality)!.Colour;
        // All cells go off first, so that with fewer prizes than cells the rest stay hidden; Zip
        // leaves them out below.
        foreach (var cell in RewardItem)
            cell.Node.Active = false;
        sequence.Call(() => obj_Special.Active = true);
        foreach (var (cell, prize) in RewardItem.Zip(prizes))
        {
            cell.Init(prize, isRare: prize.Quality >= RareQuality);
            cell.Node.LocalScale = Vector3.Zero;
            // A prize takes .2 s to pop and .3 s of rest, so ten take 5 s.
            sequence
                .Call(() => cell.Node.Active = true)
                .Call(() => Cheer(prize))
                .Then(cell.Node.ScaleTo(1, PopSeconds).Ease(Ease.BackOut))
                .Wait(PauseSeconds);
        }
    }

    void Cheer(Prize prize)
    {
        SoundUIType.eReward.Play();
        if (prize.Quality < RareQuality)
            return;
        // Stays on until ClearStage, so a later rare prize just plays the bursts again.
        Confetti.Active = true;
        foreach (var burst in Confetti.GetAllBelow<Particles>())
            burst.Play();
    }

    void AddEnding(Tween sequence, BoxOpenSingleProxy.Transfer transfer)
    {
        mRetryCtrl.Node.LocalScale = Vector3.Zero;
        sequence
            .Call(() => Button_Hurry.Node.Active = false)
            .Call(() => Button_Close.Node.Active = true)
            .Then(mBoxCtrl.Node.ScaleTo(0, EndingSeconds).Ease(Ease.Linear))
            .And(Prizes.PlaceYTo(-SinkDepth, 2 * EndingSeconds).Ease(Ease.InOut));
        // The chest shrinks for .25 s while the prizes sink for .5 s. If that begins at 3 s, the
        // sequence is 3.5 s long and the retry row comes at 3.25 s, just when the chest has gone.
        float retryAt = sequence.Length - EndingSeconds;
        sequence
            .At(
                retryAt,
                () =>
                    mRetryCtrl.Show(
                        new DiamondChest(transfer.boxtype),
                        transfer.GetCurrentDiamond(),
                        transfer.GetStartDiamond()
                    )
            )
            .At(retryAt, mRetryCtrl.Node.ScaleTo(1, EndingSeconds).Ease(Ease.BackOut));
    }

    void Retry()
    {
        // Needs a callback, an open window and a retry row that the ending has already shown.
        if (
            mTransfer?.retry_callback is not { } openAgain
            || !WindowUI.IsWindowOpened(Window)
            || !mRetryCtrl.Node.Active
        )
            return;
        var chest = new DiamondChest(mTransfer.boxtype);
        // One free opening or credit is enough, and then the diamonds are not looked at. Otherwise
        // they must cover the current price.
        if (
            chest.DailyOpens + chest.BankedOpens + chest.Credits > 0
            || Checkout.HasDiamonds(mTransfer.GetCurrentDiamond())
        )
            openAgain();
    }
}

public sealed class BoxOpenSingleExample : WindowExample
{
    public override void Open()
    {
        var chest = DiamondChest.Large;
        // A single drop, so this goes through AddSingle.
        BoxOpenSingleUICtrl.Show(
            new BoxOpenSingleProxy.Transfer
            {
                boxtype = chest.Type,
                diamonds = chest.Prices,
                data = [ChestOdds.Of(chest)[0].Things[0]],
            }
        );
    }
}
