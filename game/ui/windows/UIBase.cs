/*
 * Passes each public call straight on to its On... hook, which the page fills in. It doesn't
 * record whether the page is initialised or open, so the order of calls and any repeats are up to
 * the caller.
 */
namespace Kilnheart;

/// <summary>A page of the main menu: it hosts controllers without being a window.</summary>
public abstract class UIBase(Node parent)
{
    /// <summary>
    /// Left null here for the page to assign; SetActive does nothing without it.
    /// </summary>
    protected Node? mView;
    protected readonly Node mParent = parent;

    public void InitBefore() => OnInitBefore();

    public void Init() => OnInit();

    public void DeInit() => OnDeInit();

    public void Open() => OnOpen();

    public void Close() => OnClose();

    public void HandleNotification(INotification notification) => OnHandleNotification(notification);

    public void SetActive(bool value)
    {
        if (mView.Exists())
            mView.Active = value;
    }

    public virtual void OnInitBefore() { }

    public abstract void OnInit();
    public abstract void OnDeInit();
    public abstract void OnOpen();
    public abstract void OnClose();
    public abstract void OnHandleNotification(INotification notification);
    public abstract void OnLanguageChange();

    public virtual object? OnGetEvent(string eventName) => null;
}
