/*
 * Plays the house ad as a window that ends itself. Opening takes the transfer from the proxy,
 * subscribes to the player and starts a routine that prepares the clip and then runs picture and
 * sound together, while Frame feeds the timer. The end of the clip and a playback failure both
 * lead to End, which closes the window and then calls the caller back. OnClose undoes what opening
 * began.
 */
using Engine.Audio;
using Engine.Interface;

namespace Kilnheart;

public sealed class AdInsideMediator() : MediatorBase("AdInsideUIPanel");

public sealed class AdInsideExample : WindowExample
{
    public override void Open() => WindowUI.ShowAdInsideUI(AdInsideProxy.EnterSource.eKey, null);
}

/// <summary>The house ad: a clip that can't be skipped. It grants nothing; the caller hears when it is over.</summary>
public sealed class AdInsideUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_shadow = null!;
    public VideoPlayer mPlayer = null!;
    public Speaker mAudioSource = null!;
    public AdInsideTimeCtrl mTimeCtrl = null!;
    public Label Text_Title = null!;
    public Label Text_Tap = null!;

    AdInsideProxy.Transfer? mTransfer;

    public override void OnInit() => Button_shadow.onClick = RateUrlManager.OpenAdUrl;

    public override void OnOpen()
    {
        mTransfer = Facade.Instance.RetrieveProxy("AdInsideProxy")?.Data as AdInsideProxy.Transfer;
        if (mTransfer == null)
        {
            SdkManager.Bugly_Report("AdInsideUICtrl", "AdInsideProxy is invalid.");
            End();
            return;
        }
        GameLogic.Sound?.PauseBackgroundMusic();
        Text_Tap.Node.Active = RateUrlManager.getAdUrl() != "";
        // The maximum must be set first, as SetCurrent divides by it: at 3.5 of 15 seconds the
        // ring stands at about 0.77 and the label at 11.
        mTimeCtrl.SetMax(mPlayer.Length);
        mTimeCtrl.SetCurrent(0);
        mPlayer.Ended += End;
        mPlayer.Failed += OnPlaybackError;
        this.Run(Play());
    }

    public override void OnClose()
    {
        this.StopRoutines();
        mPlayer.Ended -= End;
        mPlayer.Failed -= OnPlaybackError;
        mPlayer.Stop();
        mAudioSource.Stop();
        GameLogic.Sound?.ResumeBackgroundMusic();
    }

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("house_ad_title");
        Text_Tap.Text = Say("house_ad_tap");
    }

    IEnumerator<Wait> Play()
    {
        mPlayer.Prepare();
        // Prepare only asks for the scene, which the player builds in a later frame; Play before
        // that would start nothing.
        while (!mPlayer.IsPrepared)
            yield return Wait.Frame;
        mPlayer.Play();
        mAudioSource.Play();
    }

    protected override void Frame()
    {
        if (mPlayer.IsPrepared)
            mTimeCtrl.SetCurrent(mPlayer.Time);
    }

    /// <summary>The window has no close button, so a clip that can't play must end it too.</summary>
    void OnPlaybackError(string error)
    {
        Log.Warning(error);
        End();
    }

    void End()
    {
        // Taken out and cleared before closing, so that a second End can't call back twice.
        var finished = mTransfer?.finish_callback;
        mTransfer = null;
        WindowUI.CloseWindow(WindowID.WindowID_AdInside);
        finished?.Invoke();
    }
}
