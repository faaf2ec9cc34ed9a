/*
 * Shows the map download by asking the manager for its state in Frame. One button serves twice:
 * below 100 it cancels the download and closes the window, from 100 on it only closes.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class DownloadProcessUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Close = null!,
        Button_Sure = null!;
    public Label Text_Title = null!,
        Text_Sure = null!,
        Text_Process = null!;
    public ProgressCtrl Bar = null!;
    bool showSure;
    int process;

    static VortelAssetBundleManager? Maps => VortelAssetBundleManager.Instance;

    public override void OnInit()
    {
        Button_Close.onClick = static () => WindowUI.CloseWindow(WindowID.WindowId_DownloadProcess);
        Button_Sure.onClick = () =>
        {
            if (process < 100)
                Maps?.CancleDownLoad();
            Button_Close.onClick();
        };
    }

    /// <summary>
    /// The window may be opened again after a finished download; Frame then sets the label anew.
    /// </summary>
    public override void OnOpen() => showSure = false;

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("下载界面");
        Text_Sure.Text = Say(showSure ? "popwindow_sure" : "popwindow_cancel");
    }

    protected override void Frame()
    {
        process = Maps?.GetDownloadProcess() ?? 0;
        Text_Process.Text = Maps is { HasFailed: true } ? Say("Download_Failed") : Digits.Percent(process);
        Bar.Value = process / 100f;
        // Once showSure is set, the labels aren't written again in every frame. A failed download
        // below 100 keeps the cancel label.
        if (process < 100 || showSure)
            return;
        showSure = true;
        OnLanguageChange();
    }
}
