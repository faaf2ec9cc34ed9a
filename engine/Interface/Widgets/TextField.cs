using System.Globalization;
using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Engine.Steps;

namespace Engine.Interface;

/// <summary>
/// One line that the player can write. It has the keys while it is in focus: after a touch, until one elsewhere.
/// What the system's input method composes arrives as a whole.
/// </summary>
public sealed class TextField : Component, IPointerDown, IDrag, IDragsAtOnce
{
    const float BlinkTime = .5f;
    string text = "";
    int caret;
    int anchor; // what lies between them is selected
    double shownSince;

    /// <summary>
    /// Shows the text. It may stand in a node with a Mask: a long text moves in it so that the caret is seen.
    /// </summary>
    [Stored]
    public Label? Line { get; set; }

    /// <summary>A thin image in the label's node.</summary>
    [Stored]
    public Node? Caret { get; set; }

    /// <summary>A half clear image in the label's node.</summary>
    [Stored]
    public Node? Selection { get; set; }

    /// <summary>Shown while there is no text.</summary>
    [Stored]
    public Node? Hint { get; set; }

    /// <summary>In signs as a reader counts them; 0: any number.</summary>
    [Stored]
    public int Most { get; set; }

    /// <summary>Which signs may be written; none: all.</summary>
    public Func<char, bool>? Allowed { get; set; }

    public event Action<string>? Changed;

    /// <summary>The enter key.</summary>
    public event Action<string>? Submitted;
    public event Action<bool>? FocusChanged;

    /// <summary>The one that has the keys.</summary>
    public static TextField? InFocus { get; private set; }

    [Stored]
    public string Text
    {
        get => text;
        set
        {
            value = Clean(value ?? "");
            if (value == text)
                return;
            text = value;
            caret = anchor = Math.Min(caret, text.Length);
            Show();
            if (created)
                Changed?.Invoke(text);
        }
    }

    /// <summary>Taken by code, the caret stands behind the text, so that the player goes on writing.</summary>
    public bool Focused
    {
        get => InFocus == this;
        set
        {
            if (value == Focused)
                return;
            var before = InFocus;
            InFocus = value ? this : null;
            before?.Turned(false);
            if (value)
            {
                caret = anchor = text.Length;
                Turned(true);
            }
        }
    }

    void Turned(bool on)
    {
        shownSince = Clock.UnscaledTime;
        Show();
        FocusChanged?.Invoke(on);
    }

    protected internal override void Enabled() => Show();

    protected internal override void Disabled() => Focused = false;

    // ---- touches

    public void PointerDown(PointerEvent e)
    {
        Focused = true;
        Put(IndexAt(e), false);
    }

    public void Drag(PointerEvent e) => Put(IndexAt(e), true);

    int IndexAt(PointerEvent e)
    {
        if (!Line.Exists())
            return 0;
        var at = Line.Node.ToLocalPoint(new(e.Position, 0));
        return Line.Laid.IndexAt(new Vector2(at.X, at.Y) - Line.Rect.Low);
    }

    // ---- keys

    internal static void Listen()
    {
        InputMethod.Follow(InFocus != null);
        if (InFocus is not { } field)
            return;
        if (!field.Running)
        {
            field.Focused = false;
            return;
        }
        for (int i = 0; i < Controls.Touches.Count; i++)
            if (Controls.Touches[i].Down && !Within(Pointers.At(Controls.Touches[i].At), field.Node))
            {
                field.Focused = false;
                return;
            }
        field.Read();
        field.Blink();
    }

    static bool Within(Node? node, Node above)
    {
        for (; node != null; node = node.Parent)
            if (node == above)
                return true;
        return false;
    }

    void Read()
    {
        bool control =
            Controls.Held(Keys.LeftControl)
            || Controls.Held(Keys.RightControl)
            || Controls.Held(Keys.LeftSuper)
            || Controls.Held(Keys.RightSuper);
        bool shift = Controls.Held(Keys.LeftShift) || Controls.Held(Keys.RightShift);
        if (Controls.Typed.Length > 0 && !control)
            Insert(Controls.Typed);
        if (Controls.Strikes(Keys.Left))
            Put(caret != anchor && !shift ? Math.Min(caret, anchor) : Before(caret), shift);
        if (Controls.Strikes(Keys.Right))
            Put(caret != anchor && !shift ? Math.Max(caret, anchor) : After(caret), shift);
        if (Controls.Strikes(Keys.Home))
            Put(0, shift);
        if (Controls.Strikes(Keys.End))
            Put(text.Length, shift);
        if (Controls.Strikes(Keys.Backspace))
        {
            if (caret == anchor)
                anchor = Before(caret);
            Insert("");
        }
        if (Controls.Strikes(Keys.Delete))
        {
            if (caret == anchor)
                anchor = After(caret);
            Insert("");
        }
        if (control)
            Shortcuts();
        if (Controls.Down(Keys.Enter) || Controls.Down(Keys.PadEnter))
            Submitted?.Invoke(text);
    }

    void Shortcuts()
    {
        if (Controls.Down('A'))
        {
            anchor = 0;
            caret = text.Length;
            Show();
        }
        bool cut = Controls.Down('X');
        if ((cut || Controls.Down('C')) && caret != anchor)
            Window.Clipboard = text[Math.Min(caret, anchor)..Math.Max(caret, anchor)];
        if (cut && caret != anchor)
            Insert("");
        if (Controls.Strikes('V'))
            Insert(Window.Clipboard);
    }

    /// <summary>In place of what is selected.</summary>
    public void Insert(string piece)
    {
        int from = Math.Min(caret, anchor);
        int to = Math.Max(caret, anchor);
        string before = text[..from];
        string after = text[to..];
        piece = Clean(piece);
        if (Most > 0)
            piece = Cut(piece, Most - Count(before + after));
        if (piece.Length == 0 && from == to)
            return;
        caret = anchor = from + piece.Length;
        text = before + piece + after;
        shownSince = Clock.UnscaledTime;
        Show();
        Changed?.Invoke(text);
    }

    void Put(int index, bool selecting)
    {
        caret = index;
        if (!selecting)
            anchor = index;
        shownSince = Clock.UnscaledTime;
        Show();
    }

    // ---- signs: what a reader takes for one letter can be several characters

    int After(int index) =>
        index >= text.Length ? text.Length : index + StringInfo.GetNextTextElementLength(text, index);

    int Before(int index)
    {
        int last = 0;
        for (int i = 0; i < index; i = After(i))
            last = i;
        return last;
    }

    static int Count(string text) => new StringInfo(text).LengthInTextElements;

    static string Cut(string text, int most) =>
        most <= 0 ? ""
        : Count(text) <= most ? text
        : new StringInfo(text).SubstringByTextElements(0, most);

    string Clean(string text)
    {
        foreach (char c in text)
            if (char.IsControl(c) || Allowed?.Invoke(c) == false)
                return string.Concat(text.Where(c => !char.IsControl(c) && Allowed?.Invoke(c) != false));
        return text;
    }

    // ---- looks

    void Show()
    {
        if (!Line.Exists())
            return;
        Line.Text = text;
        Line.Plain = Line.Listed = true;
        Line.Wrap = false;
        if (Hint.Exists())
            Hint.Active = text.Length == 0;
        if (!created)
            return;
        float at = X(caret);
        float other = X(anchor);
        if (Caret.Exists())
        {
            Caret.Active = Focused;
            Caret.LocalPosition = Caret.LocalPosition with { X = at };
        }
        if (Selection.Exists())
        {
            Selection.Active = Focused && caret != anchor;
            Selection.MakeRect().Width = MathF.Abs(at - other);
            Selection.LocalPosition = Selection.LocalPosition with { X = (at + other) / 2 };
        }
        Reveal(at);
    }

    float X(int index) => Line!.Laid.CaretAt(index).X + Line.Rect.Low.X;

    // A text longer than its window moves so that the caret stays in it.
    void Reveal(float at)
    {
        if (Line!.Node.Parent is not { Rect: { } window } parent || parent.Get<Mask>() == null)
            return;
        float x = at + Line.Node.LocalPosition.X;
        float shift =
            x < window.Low.X ? window.Low.X - x
            : x > window.High.X ? window.High.X - x
            : 0;
        if (Line.PreferredWidth <= window.Width)
            shift = -Line.Rect.Place.X;
        if (shift != 0)
            Line.Rect.Place += new Vector2(shift, 0);
    }

    void Blink()
    {
        if (Caret.Exists())
            Caret.Active = (Clock.UnscaledTime - shownSince) % (BlinkTime * 2) < BlinkTime;
    }
}
