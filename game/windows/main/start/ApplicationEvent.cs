using Engine.App;

namespace Kilnheart;

/// <summary>
/// What the game does when the player leaves it, comes back or ends it, and when only the menu is left open.
/// </summary>
public sealed class ApplicationEvent : Component
{
    const int DaysBeforeNotice = 2;
    const string NoticeSeen = "first_test_notice";

    public static ApplicationEvent? Instance { get; private set; }

    /// <summary>The program is ending.</summary>
    public static bool bQuit { get; private set; }

    /// <summary>True when the player has left, false when he is back.</summary>
    public static event Action<bool>? OnAppPause;

    /// <summary>The menu lies open, and no tutorial wants to begin on it.</summary>
    public static event Action? OnOnlyMain;
    public static Action<string>? login_callback { get; set; }

    bool bFirstInGame = true,
        bCheckOnlyMain;
    int lastgametime;

    static ApplicationEvent() => Game.Resetting += static () => bQuit = false;

    protected override void Created()
    {
        Instance = this;
        App.Paused += Pause;
        App.Quitting += Quit;
        WindowUI.OnInGameWindowOpen += WindowOpened;
        WindowUI.OnInGameWindowClose += WindowClosed;
    }

    protected override void Destroyed()
    {
        App.Paused -= Pause;
        App.Quitting -= Quit;
        WindowUI.OnInGameWindowOpen -= WindowOpened;
        WindowUI.OnInGameWindowClose -= WindowClosed;
        if (Instance == this)
            Instance = null;
    }

    // ---- leaving and coming back

    /// <summary>
    /// Whether a fight or a countdown runs that is lost without the player. The idle page's fight plays itself. A match
    /// can't wait, since its other player doesn't.
    /// </summary>
    public static bool NeedsPlayer =>
        GameLogic.InGame
        && HangUpManager.Instance is not { isHangUpModel: true, isHangUpChallengeModel: false }
        && GameLogic.BattleData.GetMode() != GameMode.eMatchDefenceTime
        && !WindowUI.IsWindowOpened(WindowID.WindowID_BattleLoad) // so that no closed curtain is left standing
        && (Clock.Scale > 0 || IsChoiceTimed);

    static bool IsChoiceTimed =>
        WindowUI.IsWindowOpened(WindowID.WindowID_BattleReborn)
        || GameLogic.BattleData.GetMode() == GameMode.eChallenge103
            && WindowUI.IsWindowOpened(WindowID.WindowID_ChooseSkill);

    void Pause(bool away)
    {
        if (bFirstInGame)
        {
            bFirstInGame = false; // the first report only says that the program runs
            return;
        }
        OnAppPause?.Invoke(away);
        if (away)
            Leave();
        else
        {
            OfferPause();
            SdkManager.send_event("app_start");
        }
    }

    static void Leave()
    {
        PlayerPrefsMgr.Instance.gametime.flush();
        SdkManager.send_app_end();
    }

    /// <summary>Its result, or the offer of a revive, is what the player has to answer.</summary>
    static bool IsRunOver =>
        GameLogic.Self?.GetIsDead() == true
        || WindowUI.IsWindowOpened(WindowID.WindowID_GameOver)
        || WindowUI.IsWindowOpened(WindowID.WindowID_Rate);

    // A fight that was standing anyway goes on only when the player says so.
    static void OfferPause()
    {
        if (
            GameLogic.InGame
            && !GameLogic.Paused
            && Clock.Scale <= 0
            && !IsRunOver
            && !WindowUI.IsWindowOpened(WindowID.WindowID_Pause)
            && GameLogic.Hold?.BattleData.GetMode() is not (GameMode.eMatchDefenceTime or GameMode.eChallengeHangUp)
        )
            WindowUI.ShowWindow(WindowID.WindowID_Pause);
    }

    void Quit()
    {
        Leave();
        bQuit = true;
    }

    // ---- every frame

    void WindowOpened(WindowID id, List<WindowID> open)
    {
        if (id != WindowID.WindowID_Main)
            bCheckOnlyMain = false;
    }

    void WindowClosed(WindowID id, List<WindowID> open)
    {
        if (open is [WindowID.WindowID_Main])
            bCheckOnlyMain = true;
    }

    protected override void Frame()
    {
        if (CanTellTrouble && SaveTroubles.Next() is var (trouble, folder))
            WindowUI.ShowPopWindowOneUI(
                Say("Save_Trouble"),
                Say("Save_" + trouble, folder),
                Say("Save_Understood"),
                closebuttonshow: false,
                callback: null
            );
    }

    // Where it disturbs no fight, and one at a time. It covers the offer of an interrupted run, and the result of a run: who
    // goes on, or thinks that all is kept and leaves, should know first.
    static bool CanTellTrouble =>
        (
            WindowUI.GetOnlyMain()
            || WindowUI.IsWindowOpened(WindowID.WindowID_CheckBattleIn)
            || WindowUI.IsWindowOpened(WindowID.WindowID_GameOver)
        ) && !WindowUI.IsWindowOpened(WindowID.WindowID_PopWindowOne);

    protected override void LateFrame()
    {
        CountTime();
        if (!bCheckOnlyMain)
            return;
        bCheckOnlyMain = false;
        if (
            GameLogic.Hold?.Guide
            is not ({ mCamps.isCanGuide: true } or { mMercenary.isCanGuide: true } or { mEquip.isCanGuide: true })
        )
            OnOnlyMain?.Invoke();
        Facade.Instance.SendNotification(NotifyConst.MainUI.UpdatePage);
    }

    void CountTime()
    {
        int second = (int)Clock.RealSeconds;
        if (!GameLogic.InGame || second == lastgametime)
            return;
        lastgametime = second;
        PlayerPrefsMgr.Instance.gametime.value++;
    }

    // ---- what the first moments of the menu may bring

    /// <summary>Opens at most one window, and says whether it did.</summary>
    public static bool check_app_start()
    {
        var save = LocalSave.Instance;
        save.BattleIn_CheckInit();
        if (save.BattleIn_GetIn() && save.BattleIn?.FitsTables() == false)
            save.BattleIn_DeInit();
        if (save.BattleIn_GetIn() && !save.isCanGuide && !save.BattleIn_GetTmxID().Contains('H'))
        {
            WindowUI.ShowWindow(WindowID.WindowID_CheckBattleIn);
            return true;
        }
        if (save.Mail.CheckMainPop())
            return true;
        if (NetManager.NetTime <= 0 || !save.mHarvest.can_reward || !save.Card_GetHarvestAvailable())
            return false;
        WindowUI.ShowWindow(WindowID.WindowID_AdHarvest);
        if (WindowUI.IsWindowOpened(WindowID.WindowID_Guide))
            WindowUI.CloseWindow(WindowID.WindowID_Guide);
        return true;
    }

    /// <summary>Tells a tester once, two days after the first start, what the test is about.</summary>
    public static bool CheckNotice()
    {
        if (
            (Clock.UtcNow - new DateTime(SdkManager.get_first_setup_time())).TotalDays < DaysBeforeNotice
            || PlayerPrefsEncrypt.HasKey(NoticeSeen)
        )
            return false;
        PlayerPrefsEncrypt.SetInt(NoticeSeen, 0);
        WindowUI.ShowWindow(WindowID.WindowID_TestNotice);
        return true;
    }

    // ---- messages of the platform, sent to this node by name

    public void on_gamecenter_change(string message)
    {
        Debugger.Log("授权 on_gamecenter_change = " + message);
        if (message == "true" || SdkManager.GameCenter_get_login_count() == 0)
            WindowUI.TryLogin();
        else
            SdkManager.GameCenter_add_login_count();
    }

    public void on_login_callback(string gamecenterid)
    {
        Debugger.Log("授权 on_login_callback = " + gamecenterid);
        if (login_callback == null)
            return;
        Debugger.Log("授权 on_login_callback success!!!");
        login_callback(gamecenterid);
    }
}
