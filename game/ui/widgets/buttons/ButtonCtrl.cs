using Engine.Animation;
using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>Numbers of the sound table.</summary>
public enum SoundButtonType
{
    eNone = 0,
    eButton_Big = 1001,
    eButton_MainPage = 1101,
    eButton_Small = 1000001,
}

/// <summary>
/// Everything that can be pressed in a window. It gives way at once; its click comes two frames after the release.
/// What costs, decides or gives up can only be pressed once the player has had time to see it: when it has stood still and
/// uncovered for a third of a second. So a click into the fight, or the second half of a double click, answers no window
/// that has just opened. What only <see cref="Navigates"/> answers at once. Nor does it answer a hand that clicks on, and has
/// met anything that wasn't there before, unless it <see cref="TakesStrayClicks"/>; what only navigates does after a second.
/// </summary>
public class ButtonCtrl : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    /// <summary>How it gives way; the names are those of its clips too.</summary>
    public enum ButtonType
    {
        ButtonCtrl_Scale = 0,
        ButtonCtrl_Down20 = 11,
        ButtonCtrl_Down15 = 12,
        ButtonCtrl_Down10 = 13,
        ButtonCtrl_ScaleDown20 = 51,
        ButtonCtrl_ScaleDown15 = 52,
        ButtonCtrl_ScaleDown10 = 53,
        ButtonCtrl_Static = 100,
    }

    const string Folder = "Game/UI/Button/";

    /// <summary>A press shows in the very frame of the touch: its motion begins a little later than at rest.</summary>
    const float AtOnce = .2f;

    /// <summary>A press that follows the last click sooner, on the same spot, is its double click.</summary>
    const float DoubleClickSeconds = 1 / 3f;

    /// <summary>Under the mouse, a wider one would grow out of its list.</summary>
    const float WidestToGrow = 480;

    /// <summary>Layout units by which a hand strays in a double click.</summary>
    const float DoubleClickReach = 16;

    /// <summary>Counts the clicks of all buttons.</summary>
    static int clicks;
    static ButtonCtrl? lastClicked;

    public ButtonType mType;
    public SoundButtonType Button_ClickSound = SoundButtonType.eButton_Small;

    /// <summary>
    /// For what is tapped many times in a row, such as a level or a trade, also when a reward comes between. Elsewhere a double
    /// click is one click.
    /// </summary>
    public bool TakesDoubleClicks;

    /// <summary>For what only leads to another page or window, from which there is a way back.</summary>
    public bool Navigates;

    /// <summary>For what glides by with a map: it has to be in view for as long as all else, but not to stand still.</summary>
    public bool MayMove;

    /// <summary>
    /// For what a click that was meant for something else may hit without harm: it only skips a show, closes what has been
    /// read, gives something away, or chooses what is still to be confirmed.
    /// </summary>
    public bool TakesStrayClicks;

    /// <summary>
    /// For what takes diamonds or much gold at once, on a page that slides in: whoever clicked there before it came may have
    /// missed the tab of another page.
    /// </summary>
    public bool RefusesEarlyClicks;

    public Action? onClick;
    public Action? onDown;

    /// <summary>A press while it is disabled.</summary>
    public Action? onDisable;

    StatePlayer? ani;
    Image[] mImages = [];
    Label[] mTexts = [];
    Colour?[]? mTextsColor;
    Label? selfText => field ??= Get<Label>();
    bool bDown;
    bool bEnter;
    bool bDepondNet;
    string disable_tips = "";
    TouchedSpot pressedSpot;
    Vector2 pressedPlace;
    int clicksAtPress;
    double clickedAt;

    protected bool bEnable { get; private set; } = true;

    /// <summary>Whether a press does anything.</summary>
    public virtual bool HasAction => onClick != null || onDown != null || onDisable != null;

    // ---- set-up

    protected override void Created()
    {
        if (mType != ButtonType.ButtonCtrl_Static)
            MakeAnimator();
        RememberLook();
        OnAwake();
    }

    // A page may grey a button before the button's own set-up.
    void RememberLook()
    {
        if (mTextsColor != null)
            return;
        mImages = [.. Node.GetAllBelow<Image>(inactiveToo: true)];
        mTexts = [.. Node.GetAllBelow<Label>(inactiveToo: true)];
        mTextsColor = [.. mTexts.Select(t => t.OwnColour)];
    }

    // It sleeps until the first press: what isn't pressed stands as its panel put it.
    void MakeAnimator()
    {
        ani = Get<StatePlayer>() ?? Node.Add<StatePlayer>(a => a.On = false);
        ani.On = false;
        ani.Set = Folder + "ButtonPlayCtrl";
        ani.Unscaled = true;
        ani.Replace("ButtonCtrl_Scale_Down", Resources.Load<Clip>($"{Folder}{mType}_Down"));
        ani.Replace("ButtonCtrl_Scale_Up", Resources.Load<Clip>($"{Folder}{mType}_Up"));
    }

    protected override void Disabled()
    {
        bDown = false;
        if (ani.Exists())
            ani.On = false;
    }

    protected virtual void OnAwake() { }

    protected virtual void OnDownVirtual() { }

    protected virtual void OnUpVirtual() { }

    // ---- for windows

    /// <summary>Disabled, it is grey and answers a press with its tip instead of a click.</summary>
    public virtual void SetEnable(bool value)
    {
        if (bEnable == value)
            return;
        bEnable = value;
        SetGray(value);
    }

    /// <summary>Only the look: yes is the normal one.</summary>
    public void SetGray(bool value)
    {
        RememberLook();
        foreach (var image in mImages)
            if (image.Exists())
                image.Grey = !value;
        for (int i = 0; i < mTexts.Length; i++)
            if (mTexts[i].Exists())
                mTexts[i].OwnColour = value ? mTextsColor![i] : Colour.White;
    }

    /// <summary>Turns it blue if it costs diamonds, and green for all else.</summary>
    public void ShowCost(CurrencyType currency) =>
        Get<Image>()!.Sprite = Resources.Load<Sprite>(
            currency == CurrencyType.Diamond ? "UI/button-blue" : "UI/button-green"
        );

    /// <summary>Without a connection, a tip comes in place of the click.</summary>
    public void SetDepondNet(bool value) => bDepondNet = value;

    public void SetDisableTips(string tips) => disable_tips = tips;

    /// <summary>The text on the button's own node.</summary>
    public void SetSelfTxt(string txt)
    {
        if (selfText != null)
            selfText.Text = txt;
    }

    public string GetSelfTxt() => selfText?.Text ?? "";

    public void SetSelfColor(Colour color)
    {
        if (selfText != null)
            selfText.Colour = color;
    }

    // ---- touches

    /// <summary>Whether a press on this spot is meant for the button.</summary>
    public bool CanPress(TouchedSpot spot)
    {
        bool isDoubleClick =
            lastClicked.Exists()
            && Clock.UnscaledTime - lastClicked.clickedAt < DoubleClickSeconds
            && Vector2.Distance(spot.Position, lastClicked.pressedPlace) < DoubleClickReach;
        bool isStray =
            PressSeries.IsStray(Node, spot.Position)
            && !(TakesDoubleClicks && PressSeries.WasThere(Node, spot.Position))
            && !(Navigates && PressSeries.IsMeantByNow(Node));
        return (TakesDoubleClicks || !isDoubleClick)
            && (TakesStrayClicks || !isStray)
            && !(RefusesEarlyClicks && PressSeries.IsEarly(Node, spot.Position))
            && (Navigates || Pointers.HasStood(Node, spot, MayMove))
            && Node.GetAbove<LeftPage>() is not { On: true };
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        pressedSpot = new(e.Over ?? Node, e.Position);
        pressedPlace = e.Position;
        if (!e.IsByCode && !CanPress(pressedSpot))
            return;
        bDown = bEnter = true; // a mouse that rested here while the window was away has not entered anew
        if (onDown != null)
        {
            onDown();
            OnDownVirtual();
        }
        GiveWay();
        clicksAtPress = clicks;
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (bEnter && bDown)
        {
            ComeBack();
            if (bEnable && !e.IsDrag)
            {
                if (Button_ClickSound != SoundButtonType.eNone)
                    GameLogic.Sound?.PlayUI((int)Button_ClickSound);
                if (onClick != null)
                    this.Run(Click(e.IsByCode));
            }
        }
        bDown = false;
    }

    public virtual void OnPointerEnter(PointerEvent e)
    {
        bEnter = true;
        if (bDown)
            GiveWay();
        else if (bEnable && e.Id == 0 && !e.IsDown && Node.Rect!.Width <= WidestToGrow)
            Play("ButtonCtrl_Hover");
    }

    public virtual void OnPointerExit(PointerEvent e)
    {
        bEnter = false;
        if (bDown)
            ComeBack();
        else if (ani is { On: true, State: "ButtonCtrl_Hover" })
            Play("ButtonCtrl_Rest");
    }

    void IPointerDown.PointerDown(PointerEvent e) => OnPointerDown(e);

    void IPointerUp.PointerUp(PointerEvent e) => OnPointerUp(e);

    void IPointerEnter.PointerEnter(PointerEvent e) => OnPointerEnter(e);

    void IPointerExit.PointerExit(PointerEvent e) => OnPointerExit(e);

    void GiveWay()
    {
        if (!ani.Exists())
            return;
        if (!bEnable && disable_tips != "")
            TipsUIManager.Instance.Show(disable_tips);
        Play(bEnable ? "ButtonCtrl_Down" : "ButtonCtrl_Disable", AtOnce);
        if (bEnable)
            Get<ButtonLip>()?.Sink();
        else
            Refuse();
    }

    void Refuse()
    {
        SoundUIType.eRefusal.Play();
        onDisable?.Invoke();
    }

    void ComeBack()
    {
        Get<ButtonLip>()?.Rise();
        if (bEnable)
            Play("ButtonCtrl_Up");
    }

    void Play(string state, float from = 0)
    {
        if (!ani.Exists())
            return;
        ani.On = true;
        ani.Play(state, from);
    }

    /// <summary>
    /// A click is meant for the screen as it was at the press. It lapses if another click came first, or something has
    /// covered the button.
    /// </summary>
    IEnumerator<Wait> Click(bool isByCode)
    {
        yield return Wait.Frame;
        yield return Wait.Frame;
        if (clicksAtPress != clicks || !isByCode && !Pointers.Reaches(Node, pressedSpot))
            yield break;
        clicks++;
        clickedAt = Clock.UnscaledTime;
        lastClicked = this;
        if (bDepondNet && !NetManager.IsNetConnect)
            TipsUIManager.Instance.Show(ETips.Tips_NetError);
        else
            onClick?.Invoke();
    }
}
