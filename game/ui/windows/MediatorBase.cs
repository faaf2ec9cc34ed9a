namespace Kilnheart;

/// <summary>
/// The mediator of nearly every window: hands all that happens to the controller on the panel's child "offset".
/// </summary>
public abstract class MediatorBase(string path) : WindowMediator(path)
{
    static readonly Dictionary<string, MediatorCtrlBase?> mCtrlList = [];

    /// <summary>Found once for each panel. None where the panel has none.</summary>
    protected MediatorCtrlBase? ctrl
    {
        get
        {
            if (mCtrlList.TryGetValue(MediatorName, out var known) && (known == null || known.Exists()))
                return known;
            if (!MonoView.Exists())
                return null;
            var found = mCtrlList[MediatorName] = MonoView.Find("offset")?.Get<MediatorCtrlBase>();
            found?.Init();
            return found;
        }
    }

    public static void Remove(string name) => mCtrlList.Remove(name);

    protected override void OnRegisterEvery() => ctrl?.Open();

    protected override void OnRemoveAfter() => ctrl?.Close();

    protected override void OnLanguageChange() => ctrl?.OnLanguageChange();

    protected override void OnHandleNotification(INotification notification) =>
        ctrl?.OnHandleNotification(notification);

    public override object? GetEvent(string eventName) => ctrl?.OnGetEvent(eventName);
}

/// <summary>The arguments of a window.</summary>
public abstract class WindowProxy : Proxy;
