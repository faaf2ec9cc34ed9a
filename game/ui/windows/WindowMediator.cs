using Engine.Assets;

namespace Kilnheart;

/// <summary>One opening of a window: loads its panel or takes the one that was kept, and hides it at the end.</summary>
public abstract class WindowMediator : Mediator
{
    /// <summary>From the lowest layer to the highest.</summary>
    public enum LayerType
    {
        eRoot,
        eInGame,
        eFront,
        eFrontEvent,
        eFront2,
        eFront3,
        eFrontMask,
        eFrontNet,
    }

    public sealed class WindowCacheData(string name)
    {
        public string name { get; } = name;
        public Node? obj;

        /// <summary>Real seconds since the program's start at which the window was last opened.</summary>
        public double lasttime;
    }

    const float HideTime = .15f;

    internal static readonly OrderedDictionary<string, WindowCacheData> mCacheUIPanel = [];
    static readonly Dictionary<string, FrontEventCtrl> mFrontEventList = [];
    static readonly Dictionary<string, Tween> mSequences = [];

    protected string UIPath;
    protected Node? MonoView;
    protected FrontEventCtrl? mFrontEventCtrl;

    /// <summary>path: the panel's name.</summary>
    protected WindowMediator(string path)
    {
        MediatorName = GetType().Name;
        UIPath = path;
    }

    // ---- what a window may add

    /// <summary>Names of notifications that it wants beside those that every window hears.</summary>
    protected virtual List<string> OnListNotificationInterests() => [];

    /// <summary>A window that is no pop-up fades in and out, unless it is unseen or has a motion of its own.</summary>
    protected virtual bool Fades => true;

    protected virtual void OnRegisterBefore() { }

    /// <summary>After its panel was made.</summary>
    protected virtual void OnRegisterOnce() { }

    /// <summary>At each opening.</summary>
    protected virtual void OnRegisterEvery() { }

    protected virtual void OnRemoveAfter() { }

    protected virtual void OnHandleNotification(INotification notification) { }

    protected virtual void OnShowWindow() { }

    /// <summary>At each opening too, and when a day begins, which renews what is counted by the day.</summary>
    protected abstract void OnLanguageChange();

    public sealed override List<string> ListNotificationInterests() =>
        [
            NotifyConst.PUB_LANGUAGE_UPDATE,
            NotifyConst.PUB_DAY_UPDATE,
            NotifyConst.PUB_UI_UPDATE_CURRENCY,
            NotifyConst.PUB_NETCONNECT_UPDATE,
            NotifyConst.PUB_UI_UPDATE_PING,
            .. OnListNotificationInterests(),
        ];

    public sealed override void HandleNotification(INotification notification)
    {
        if (notification.Name is NotifyConst.PUB_LANGUAGE_UPDATE or NotifyConst.PUB_DAY_UPDATE)
            OnLanguageChange();
        OnHandleNotification(notification);
    }

    // ---- opening and closing

    public override void OnRegister()
    {
        KillSequence(MediatorName);
        OnRegisterBefore();
        if (mCacheUIPanel.TryGetValue(MediatorName, out var kept) && kept.obj.Exists())
            Reuse(kept);
        else
            Load();
        OnRegisterEvery();
        OnLanguageChange();
    }

    void Reuse(WindowCacheData kept)
    {
        kept.lasttime = Clock.RealSeconds;
        ViewComponent = MonoView = kept.obj;
        Raise(MonoView!);
        if (!mFrontEventList.TryGetValue(MediatorName, out mFrontEventCtrl) || !mFrontEventCtrl.Exists())
            return;
        Raise(mFrontEventCtrl.Node);
        mFrontEventCtrl.Play(show: true);
    }

    static void Raise(Node panel)
    {
        panel.Active = true;
        panel.ToLast();
    }

    void Load()
    {
        MediatorBase.Remove(MediatorName); // it belonged to a panel that is gone
        var layer = GetParent(MediatorName);
        MonoView = ResourceManager
            .Load<Template>(UIResourceDefine.UIPrefabPath + UIPath)
            ?.Make(UIResourceDefine.GetWindowPop(MediatorName) ? Wrap(layer) : layer);
        if (MonoView == null)
            throw new FileNotFoundException($"{MediatorName} has no panel \"{UIPath}\".");
        ViewComponent = MonoView;
        if (mFrontEventCtrl == null && Fades)
            ShowWithMotion(MonoView.Add<FrontEventCtrl>(static page => page.IsPage = true));
        if (!mCacheUIPanel.TryGetValue(MediatorName, out var kept))
            mCacheUIPanel.Add(MediatorName, kept = new(MediatorName));
        kept.obj = MonoView;
        kept.lasttime = Clock.RealSeconds;
        OnRegisterOnce();
    }

    /// <summary>The frame around a pop-up.</summary>
    Node? Wrap(Node? layer)
    {
        if (
            ResourceManager.Load<Template>(UIResourceDefine.UIPrefabPath + "ACommon/PopUpParent")?.Make(layer)
            is not { } frame
        )
            return layer;
        frame.Name = MediatorName;
        frame.MakeRect().Fill();
        ShowWithMotion(frame.Get<FrontEventCtrl>() ?? frame.Add<FrontEventCtrl>());
        return frame;
    }

    void ShowWithMotion(FrontEventCtrl motion)
    {
        mFrontEventCtrl = mFrontEventList[MediatorName] = motion;
        motion.Play(show: true);
    }

    public override void OnRemove()
    {
        if (mFrontEventCtrl.Exists())
        {
            var frame = mFrontEventCtrl.Node;
            mFrontEventCtrl.Play(show: false);
            KillSequence(MediatorName);
            mSequences[MediatorName] = Tweens
                .Sequence(frame)
                .Unscaled()
                .Wait(HideTime)
                .Call(() => frame.Active = false);
        }
        else if (MonoView.Exists())
            MonoView.Active = false;
        OnRemoveAfter();
    }

    static void KillSequence(string name)
    {
        if (mSequences.Remove(name, out var pending))
            pending.Kill();
    }

    // ---- by name

    /// <summary>The layer on which a window of this mediator stands.</summary>
    public static Node? GetParent(string name) =>
        UIResourceDefine.GetWindowLayerType(name) switch
        {
            LayerType.eRoot => GameNode.m_UIMain,
            LayerType.eInGame => GameNode.m_InGame,
            LayerType.eFront => GameNode.m_Front,
            LayerType.eFrontEvent => GameNode.m_FrontEvent,
            LayerType.eFront2 => GameNode.m_Front2,
            LayerType.eFront3 => GameNode.m_Front3,
            LayerType.eFrontMask => GameNode.m_FrontMask,
            LayerType.eFrontNet => GameNode.m_FrontNet,
            _ => null,
        };

    /// <summary>Destroys the panel of a window; its next opening makes a new one.</summary>
    public static void RemoveCache(string name)
    {
        KillSequence(name);
        if (mCacheUIPanel.Remove(name, out var kept))
        {
            if (mFrontEventList.Remove(name, out var frame) && frame.Exists())
                frame.Node.Destroy();
            else if (kept.obj.Exists())
                kept.obj.Destroy();
        }
        MediatorBase.Remove(name);
    }
}
