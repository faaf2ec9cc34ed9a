using Engine.Interface;

namespace Kilnheart;

/// <summary>A window's behaviour, on the child "offset" of its panel.</summary>
public abstract class MediatorCtrlBase : Component
{
    const float SlimScreen = 16 / 9f;
    Vector2 fittedFor;

    /// <summary>As large as the screen. No, set in OnInitBefore: as large as the panel says.</summary>
    protected bool bInitSize = true;
    protected WindowID mWindowID;

    /// <summary>Once, before the first opening.</summary>
    public void Init()
    {
        OnInitBefore();
        if (bInitSize)
            FitScreen();
        OnInit();
    }

    public void SetArgs(object o) => OnSetArgs(o);

    public void Open() => OnOpen();

    public void Close() => OnClose();

    public virtual void OnInitBefore() { }

    public virtual void OnInit() { }

    public virtual void OnSetArgs(object o) { }

    public virtual void OnOpen() { }

    public virtual void OnClose() { }

    public virtual void OnHandleNotification(INotification notification) { }

    /// <summary>At each opening, when the player chooses another language, and when a day begins.</summary>
    public abstract void OnLanguageChange();

    /// <summary>Answers others who ask this window a question.</summary>
    public virtual object? OnGetEvent(string eventName) => null;

    // The player may give the desktop window another shape while this one is open.
    protected override void LateFrame()
    {
        if (fittedFor != default && fittedFor != Canvas.Screen)
            FitScreen();
    }

    /// <summary>
    /// On broad screens a page keeps its design height and shrinks as a whole, so that nothing has to move closer
    /// together.
    /// </summary>
    void FitScreen()
    {
        fittedFor = Canvas.Screen;
        if (Node.Rect is not { } rect)
            return;
        bool slim = Canvas.Screen.Y / Canvas.Screen.X > SlimScreen;
        rect.Size = slim
            ? Canvas.Screen
            : new(Canvas.Screen.X * GameLogic.DesignHeight / Canvas.Screen.Y, GameLogic.DesignHeight);
        Node.LocalScale = new(slim ? 1 : Canvas.Screen.Y / GameLogic.DesignHeight);
    }
}
