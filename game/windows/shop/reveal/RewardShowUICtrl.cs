/*
 * Presents rewards as a short fanfare, a window for each, and then a summary that can be closed.
 * OnOpen builds the reveal first, because the opening sequence ends by calling its PlayCurrent.
 * The reveal's callback then puts the summary's tween into show, so that OnClose stops whichever
 * part is running.
 */
using static TableTool.Drop_DropModel;

namespace Kilnheart;

public sealed class RewardShowMediator() : MediatorBase("RewardShowUIPanel");

/// <summary>Shows rewards that were granted already: each on its own, and then all together.</summary>
public sealed class RewardShowUICtrl : MediatorCtrlBase
{
    const WindowID Window = WindowID.WindowID_RewardShow;
    const float FirstAfterSeconds = .2f;

    public BoxOpenGetCtrl mGetCtrl = null!;
    public ButtonCtrl mButtonClose = null!;

    OneByOneReveal? reveal;
    Tween? show;

    public override void OnInit() => mButtonClose.onClick = static () => WindowUI.CloseWindow(Window);

    public override void OnOpen()
    {
        if (
            RevealArguments.Take<RewardShowProxy.Transfer>(nameof(RewardShowProxy), nameof(RewardShowUICtrl), Window)
            is not { } transfer
        )
            return;
        // Stays hidden until the summary has played, so the player cannot close the panel with it
        // halfway.
        mButtonClose.Node.Active = false;
        mGetCtrl.Node.Active = false;
        SoundUIType.eChestLands.Play();
        reveal = new OneByOneReveal(
            transfer.list,
            () => show = mGetCtrl.Show(transfer.list).Call(() => mButtonClose.Node.Active = true)
        );
        show = Tweens
            .Sequence(this)
            .Wait(FirstAfterSeconds)
            .Call(static () => SoundUIType.eChestOpens.Play())
            .Call(reveal.PlayCurrent);
    }

    public override void OnClose()
    {
        // Both are needed: show covers the fanfare and summary, while the reveal has a tween of
        // its own and must ignore reward windows that close later.
        reveal?.Stop();
        show?.Kill();
    }

    public override void OnLanguageChange() { }
}

public sealed class RewardShowExample : WindowExample
{
    /// <summary>
    /// Builds a new list at each call; the example for the chest window uses it too.
    /// </summary>
    public static List<DropData> Rewards =>
        [
            ChestOdds.Of(DiamondChest.Large)[0].Things[0],
            new(PropType.eCurrency, (int)CurrencyType.Gold, 1240),
            new(PropType.eCurrency, (int)CurrencyType.Reborn, 1),
            new(PropType.eCamp, 2, 12),
            new(PropType.eGem, LocalModelManager.Instance.Gem_gem.GetBeanKeyList()[2], 2),
        ];

    public override void Open() => WindowUI.ShowRewardUI(Rewards);
}
