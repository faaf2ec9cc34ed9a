/*
 * Shows the change from an old power to the present one, then closes itself. OnOpen takes the old
 * number from the proxy, chooses the sign, starts the count and schedules Leave; OnClose cancels
 * what is still scheduled.
 */
namespace Kilnheart;

public sealed class PowerMediator() : MediatorBase("PowerUIPanel");

/// <summary>A band that counts from the old power to the current hero's, and goes by itself. It takes no touches.</summary>
public sealed class PowerPanelUICtrl : MediatorCtrlBase
{
    const float OpenSeconds = 2;

    public Node Band = null!;
    public CountingNumber Text_Number = null!;
    public Node objUpPower = null!;
    public Node objDownPower = null!;

    PowerWindowProxy.Transfer? mTransfer;
    Tween? closing;

    public override void OnOpen()
    {
        if (!WindowArguments.Take(nameof(PowerWindowProxy), nameof(PowerWindowProxy), ref mTransfer))
        {
            Leave();
            return;
        }
        int power = LocalSave.Instance.Power;
        // If both powers are equal, neither sign shows.
        objUpPower.Active = power > mTransfer.num;
        objDownPower.Active = power < mTransfer.num;
        // A negative old number starts the count at 0, though the signs above compare it as it is.
        Text_Number.Set(Math.Max(0, mTransfer.num));
        Text_Number.CountTo(power);
        FlyingCell.Bump(Band);
        // Unscaled, so the band also goes while game time is slowed or stopped.
        closing = Tweens.Sequence(this).Unscaled().Wait(OpenSeconds).Call(Leave);
    }

    /// <summary>
    /// Other windows can close the band early; a Leave still pending could then close one that was
    /// opened later.
    /// </summary>
    public override void OnClose() => closing?.Kill();

    public override void OnLanguageChange() { }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_Power);
}

public sealed class PowerExample : WindowExample
{
    public override void Open() => WindowUI.ShowPowerChangeUI(1200);
}
