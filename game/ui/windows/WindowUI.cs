using System.Collections;
using Engine.App;
using Engine.Assets;
using Engine.Interface;
using static Kilnheart.UIResourceDefine;
using static Kilnheart.WindowMediator.LayerType;

namespace Kilnheart;

/// <summary>Opens and closes every window by its number.</summary>
public static partial class WindowUI
{
    static readonly List<WindowID> mInGameList = [];
    static readonly List<WindowID> mOutGameList = [];
    static readonly List<WindowID> mAllList = [];

    /// <summary>The menu's pages, its bar and the battle, by their mediators: what may lie beneath other windows.</summary>
    static readonly Dictionary<string, WindowID> alwaysWindow = new[]
    {
        WindowID.WindowID_Currency,
        WindowID.WindowID_Char,
        WindowID.WindowID_Shop,
        WindowID.WindowID_Mercenary,
        WindowID.WindowID_Main,
        WindowID.WindowID_Battle,
    }.ToDictionary(static id => windowClass[id].ClassName);

    // Both get the window's number and all windows that are open now.
    public static event Action<WindowID, List<WindowID>>? OnInGameWindowOpen;
    public static event Action<WindowID, List<WindowID>>? OnInGameWindowClose;

    static readonly WindowID[] steeringStops =
    [
        .. windowClass
            .Where(static row => row.Value.Fight == FightBeneath.GoesOnUnsteered)
            .Select(static row => row.Key),
    ];

    /// <summary>The open windows beneath which the fight stands.</summary>
    static readonly HashSet<WindowID> holdingFight = [];

    // ---- one window

    /// <summary>
    /// Opens it if the game's state allows it; the menu ends a run's windows, the battle those of the menu.
    /// </summary>
    public static void ShowWindow(WindowID id)
    {
        if (id == WindowID.WindowID_Invaild || RowOf(id) is not { } row)
            return;
        switch (id)
        {
            case WindowID.WindowID_Main:
                Debugger.Log("WindowID.WindowID_Main");
                SetGameState(GameManager.GameState.eMain);
                CloseGameIn();
                break;
            case WindowID.WindowID_Battle:
                Debugger.Log("WindowID.WindowID_Battle");
                SetGameState(GameManager.GameState.eGaming);
                CloseGameOut();
                break;
            case WindowID.WindowID_HangUp:
                SetGameState(GameManager.GameState.eGaming);
                break;
        }
        if (row.State != WindowState.Run || GameLogic.State?.gameState == GameManager.GameState.eGaming)
            ShowWindowInternal(id, row);
    }

    static void SetGameState(GameManager.GameState state) => GameLogic.State?.SetGameState(state);

    static void ShowWindowInternal(WindowID id, UIResourceDefine.WindowData row)
    {
        AddOpenWindow(id, row.State);
        if (row.HoldsFight && GameLogic.InGame && holdingFight.Add(id))
            GameLogic.SetPause(true);
        Facade.Instance.RegisterMediator(row.Make());
    }

    static void AddOpenWindow(WindowID id, WindowState state)
    {
        if (state == WindowState.Unlisted)
            return;
        ListOf(state)?.Add(id);
        mAllList.Add(id);
        OnInGameWindowOpen?.Invoke(id, mAllList);
    }

    public static void CloseWindow(WindowID id)
    {
        if (RowOf(id) is not { } row)
            return;
        CloseWindowInternal(id, row);
        ListOf(row.State)?.Remove(id);
    }

    static void CloseWindowInternal(WindowID id, UIResourceDefine.WindowData row)
    {
        Facade.Instance.RemoveMediator(NameOf(id, row));
        if (holdingFight.Remove(id))
            GameLogic.SetPause(false);
        if (mAllList.Remove(id))
            OnInGameWindowClose?.Invoke(id, mAllList);
        if (id is WindowID.WindowID_GameOver or WindowID.WindowID_Battle)
            WindowMediator.RemoveCache(NameOf(id, row));
    }

    /// <summary>The open windows that close together with this state; none for those that stay.</summary>
    static List<WindowID>? ListOf(WindowState state) =>
        state switch
        {
            WindowState.Menu => mOutGameList,
            WindowState.Run => mInGameList,
            _ => null,
        };

    static UIResourceDefine.WindowData? RowOf(WindowID id)
    {
        if (UIResourceDefine.windowClass.TryGetValue(id, out var row))
            return row;
        Log.Error($"There is no window {(int)id} ({id}).");
        return null;
    }

    // The three currency bars are one window to those who ask for it by name.
    static string NameOf(WindowID id, UIResourceDefine.WindowData row) =>
        id is WindowID.WindowID_CurrencyEquip or WindowID.WindowID_CurrencyBattleKey
            ? windowClass[WindowID.WindowID_Currency].ClassName
            : row.ClassName;

    // ---- many windows

    public static void CloseGameOut() => CloseAll(mOutGameList);

    /// <summary>Closes what covers the menu's pages. Tutorials and messages that block everything stay, and so does a run.</summary>
    public static void CloseOverMenu()
    {
        if (IsWindowOpened(WindowID.WindowID_Battle))
            return;
        foreach (var id in mAllList.Except([.. alwaysWindow.Values, WindowID.WindowID_Guide]).ToArray())
            if (
                windowClass[id] is
                { State: WindowState.Menu or WindowState.Everywhere, LayerType: not (eFrontMask or eFrontNet) }
            )
                CloseWindow(id);
    }

    public static void CloseGameIn() => CloseAll(mInGameList);

    public static void GameBegin() => CloseGameOut();

    public static void GameOver() => CloseGameIn();

    public static void CloseAllWindows()
    {
        CloseGameOut();
        CloseGameIn();
    }

    // A window may close others while it goes.
    static void CloseAll(List<WindowID> list)
    {
        foreach (var id in list.ToArray())
            CloseWindowInternal(id, UIResourceDefine.windowClass[id]);
        list.Clear();
    }

    public static bool IsWindowOpened(WindowID id) =>
        RowOf(id) is { } row && Facade.Instance.HasMediator(NameOf(id, row));

    /// <summary>Whether a window lets the run go on, but keeps pointer and keys from the hero.</summary>
    public static bool IsSteeringStopped => Array.Exists(steeringStops, IsWindowOpened);

    /// <summary>The panel of a window; none while it is closed.</summary>
    public static Node? PanelOf(WindowID id) =>
        RowOf(id) is { } row ? Facade.Instance.RetrieveMediator(NameOf(id, row))?.ViewComponent as Node : null;

    /// <summary>Whether anything covers the menu's pages or the battle.</summary>
    public static bool IsOtherWindowOpened() => OtherOpenPanels().Any();

    /// <summary>The panels of all windows that are open over the menu's pages or the battle.</summary>
    public static IEnumerable<Node> OtherOpenPanels()
    {
        foreach (var (name, kept) in WindowMediator.mCacheUIPanel)
            if (!alwaysWindow.ContainsKey(name) && Facade.Instance.HasMediator(name) && kept.obj != null)
                yield return kept.obj;
    }

    /// <summary>Whether another window is open than the element's own, whose clock then has to wait.</summary>
    public static bool IsCovered(Node element) => OtherOpenPanels().Any(panel => !element.IsInside(panel));

    /// <summary>Whether a window is open on a higher layer, such as the curtain.</summary>
    public static bool IsHidden(WindowID id) =>
        windowClass.Any(other => other.Value.LayerType > windowClass[id].LayerType && IsWindowOpened(other.Key));

    public static bool GetOnlyMain() => mOutGameList is [WindowID.WindowID_Main];

    /// <summary>Behind the curtain: after another account has taken over.</summary>
    public static void ReOpenMain() =>
        ShowLoading(
            () =>
            {
                foreach (var (id, row) in UIResourceDefine.windowClass)
                    if (
                        id is not (WindowID.WindowID_Mask or WindowID.WindowID_NetDoing or WindowID.WindowID_BattleLoad)
                    )
                        CloseWindowInternal(id, row);
                mOutGameList.Clear();
                mInGameList.Clear();
                mAllList.Clear();
                ShowWindow(WindowID.WindowID_Main);
            },
            null,
            null,
            BattleLoadProxy.LoadingType.eMiss
        );

    // ---- panels that nobody has opened for a while

    const float SweepTime = 34.5f;
    const float WindowCheckTime = 180;
    static Tween? sweeper;

    /// <summary>Starts reading what windows need, and letting go of idle panels, one at a time.</summary>
    /// <param name="readLast">Something else that is worth reading ahead.</param>
    public static void Init(Func<object?>? readLast = null)
    {
        Housekeeping.ReadAhead(ReadAhead(readLast));
        sweeper ??= Tweens.Sequence().Unscaled().Wait(SweepTime).Call(Sweep).Repeat();
    }

    /// <summary>All panels with their pieces, all tables and all icons, so that no window waits for them when it first opens.</summary>
    static IEnumerable ReadAhead(Func<object?>? readLast)
    {
        foreach (string panel in Resources.Paths<Template>(UIResourceDefine.UIPrefabPath))
            yield return ResourceManager.Load<Template>(panel);
        foreach (var table in LocalModelManager.Instance.All)
            yield return table;
        foreach (var icons in Kit.Textures())
        {
            icons.Locate();
            yield return icons;
        }
        yield return readLast?.Invoke();
    }

    static void Sweep()
    {
        foreach (var (name, kept) in WindowMediator.mCacheUIPanel)
        {
            if (Facade.Instance.HasMediator(name) || Clock.RealSeconds - kept.lasttime <= WindowCheckTime)
                continue;
            WindowMediator.RemoveCache(name);
            return;
        }
    }

    /// <summary>Forgets all windows with their panels: for a restart within the process.</summary>
    public static void DeInit()
    {
        foreach (var (id, row) in UIResourceDefine.windowClass)
            Facade.Instance.RemoveMediator(NameOf(id, row));
        foreach (var name in WindowMediator.mCacheUIPanel.Keys.ToArray())
            WindowMediator.RemoveCache(name);
        mOutGameList.Clear();
        mInGameList.Clear();
        mAllList.Clear();
        holdingFight.Clear();
        mCurrentCurrencyID = mBeforeCurrencyID = WindowID.WindowID_Invaild;
        mMaskCount = mNetDoingCount = 0;
        sweeper?.Kill();
        sweeper = null;
    }
}
