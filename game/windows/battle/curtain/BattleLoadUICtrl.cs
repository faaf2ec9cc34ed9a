using Engine.Animation;
using Engine.App;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

public sealed class BattleLoadMediator() : MediatorBase("BattleLoadUIPanel")
{
    protected override bool Fades => false;
}

/// <summary>The curtain behind which rooms, runs and the menu take each other's place. Play stands while it is down.</summary>
public sealed class BattleLoadUICtrl : MediatorCtrlBase
{
    const string ShowClip = "LoadShow";
    const string MissClip = "LoadMiss";

    /// <summary>Seconds that the curtain stays shut after the change, and that it waits after it has opened.</summary>
    const float ShutSeconds = .08f;
    const float SettleSeconds = .02f;

    /// <summary>So long it waits for a world that is still made: rather a tree comes late than that nobody can play.</summary>
    const float MostShutSeconds = 30;

    public ClipPlayer ani = null!;
    public Node loadingparent = null!;
    public Label Text_Content = null!;

    BattleLoadProxy.BattleLoadData? loaddata;
    Tween? steps;
    bool holdsPause;

    public override void OnInitBefore() => bInitSize = false;

    public override void OnOpen()
    {
        if (!WindowArguments.Take(nameof(BattleLoadProxy), nameof(BattleLoadMediator), ref loaddata))
        {
            Leave();
            return;
        }
        var data = loaddata;
        holdsPause = true;
        GameLogic.SetPause(true);
        loadingparent.Active = data.loadingType == BattleLoadProxy.LoadingType.eFirstBattle;
        ani.PlayAnew(ShowClip);
        steps = Tweens
            .Sequence(this)
            .Unscaled()
            .Wait(ani.LengthOf(ShowClip))
            .Call(StillRoom.DrawBehindCurtain)
            .Call(() => data.LoadingDo?.Invoke())
            .Wait(ShutSeconds)
            .Call(AwaitWorld)
            .Call(Lift)
            .Call(() => data.LoadEnd1Do?.Invoke())
            .Call(ResumePlay)
            .Wait(ani.LengthOf(MissClip) + SettleSeconds)
            .Call(() => data.LoadEnd2Do?.Invoke())
            .Call(Leave);
    }

    public override void OnClose()
    {
        steps?.Kill();
        ResumePlay();
    }

    public override void OnLanguageChange() => Text_Content.Text = Say("battleloading_content") + "...";

    /// <summary>The curtain stays shut until all that stands behind it can be seen.</summary>
    void AwaitWorld()
    {
        if (!Picture.IsWorldUnfinished)
            return;
        steps!.Pause();
        this.Run(GoOnWithWorld());
    }

    IEnumerator<Wait> GoOnWithWorld()
    {
        double deadline = Clock.UnscaledTime + MostShutSeconds;
        yield return Wait.Until(() => !Picture.IsWorldUnfinished || Clock.UnscaledTime > deadline);
        steps!.Resume();
    }

    void Lift()
    {
        if (GameLogic.InGame)
            GameLogic.UpdateResolution();
        else
            Housekeeping.Tidy();
        ani.PlayAnew(MissClip);
    }

    void ResumePlay()
    {
        if (holdsPause)
            GameLogic.SetPause(false);
        holdsPause = false;
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_BattleLoad);
}

public sealed class BattleLoadExample : WindowExample
{
    public override void Open() => WindowUI.ShowLoading(null, null, null, BattleLoadProxy.LoadingType.eFirstBattle);
}
