/*
 * Shows a single reward in a window. Show stores it in a proxy and opens the window, OnOpen takes
 * it out, and Entrance picks the view by the kind of reward. The entrance's last step starts
 * seq_close, which closes the window after a second. OnClose stops both sequences and then calls
 * the reward's own OnClose.
 */
using static TableTool.Drop_DropModel;

namespace Kilnheart;

public sealed class BoxOpenOneMediator() : MediatorBase("BoxOpenOneUIPanel");

public sealed class BoxOpenOneProxy(DropData data) : Proxy(nameof(BoxOpenOneProxy), data);

/// <summary>
/// One reward, large. The first tap ends its entrance, the second closes the window; left alone it goes by itself. The
/// reward's OnClose tells the opener.
/// </summary>
public sealed class BoxOpenOneUICtrl : MediatorCtrlBase
{
    const float StaySeconds = 1;

    static readonly WindowArguments.Faults faults = new(
        "BoxOpenOneProxy is null.",
        "BoxOpenOneProxy.Data is null.",
        "BoxOpenOneProxy is not Drop_DropModel.DropData."
    );

    public ButtonCtrl Button_Close = null!;
    public BoxOpenOneEquipCtrl mEquipCtrl = null!;
    public BoxOpenOneCurrencyCtrl mCurrencyCtrl = null!;

    DropData? mTransfer;
    bool wasTapped;
    Tween? seq;
    Tween? seq_close;

    public static void Show(DropData reward)
    {
        Facade.Instance.RegisterProxy(new BoxOpenOneProxy(reward));
        WindowUI.ShowWindow(WindowID.WindowID_BoxOpenOne);
    }

    public override void OnInit() => Button_Close.onClick = OnTap;

    public override void OnOpen()
    {
        wasTapped = false;
        if (!WindowArguments.Take(nameof(BoxOpenOneProxy), "BoxOpenOneCtrl", ref mTransfer, faults))
        {
            Leave();
            return;
        }
        mEquipCtrl.Node.Active = false;
        mCurrencyCtrl.Node.Active = false;
        // The stay has a sequence of its own, begun by the entrance's last step, so that a tap
        // that finishes seq does not cut the stay short.
        seq = Entrance(mTransfer).Call(() => seq_close = Tweens.Sequence(this).Wait(StaySeconds).Call(Leave));
    }

    public override void OnClose()
    {
        seq?.Kill();
        seq_close?.Kill();
        var shown = mTransfer;
        // Cleared before the call, so that a callback that shows the next reward does not lose it.
        mTransfer = null;
        shown?.OnClose?.Invoke();
    }

    public override void OnLanguageChange() { }

    Tween Entrance(DropData reward)
    {
        if (reward.type == PropType.eCurrency)
            return mCurrencyCtrl.Show(reward);
        if (reward.type is PropType.eEquip or PropType.eGem or PropType.eCamp)
            return mEquipCtrl.Show(reward);
        // An unknown kind gets an empty entrance, so the window closes after the stay and the
        // opener is still told.
        SdkManager.Bugly_Report(nameof(BoxOpenOneUICtrl), $"InitUI {reward}");
        return Tweens.Sequence(this);
    }

    void OnTap()
    {
        // The first tap does not close the window, even if the entrance is over by then.
        if (wasTapped)
            Leave();
        else
            seq?.Finish();
        wasTapped = true;
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_BoxOpenOne);
}

public sealed class BoxOpenOneExample : WindowExample
{
    public override void Open() => BoxOpenOneUICtrl.Show(RewardShowExample.Rewards[0]);
}
