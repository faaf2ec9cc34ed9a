/*
 * Sets a caption between two lines. UILineCtrl is the outer shell: its first setter call that
 * needs a UILineCtrlOne has one made, gives it the shell's size and passes the value on. In
 * UILineCtrlOne, changes of text, font size or gaps end in Fit, which places both lines anew.
 */
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>A caption between two lines.</summary>
public sealed class UILineCtrl : Component
{
    public UILineCtrlOne? _one;

    UILineCtrlOne? One
    {
        get
        {
            if (_one.Exists())
                return _one;
            _one = UIResourceCreator.Instance.GetUILineOne(Node);
            TakeSize();
            return _one;
        }
    }

    protected override void Created()
    {
        if (_one != null)
            TakeSize();
    }

    /// <summary>
    /// Runs when the inner part is made and on Created; a later change of this node's size is not
    /// passed on.
    /// </summary>
    void TakeSize()
    {
        if (_one != null)
            _one.Node.MakeRect().Size = Node.MakeRect().Size;
    }

    public void SetText(string value) => One?.SetText(value);

    public void SetFontSize(int size) => One?.SetFontSize(size);

    public void SetColor(Colour color) => One?.SetColor(color);

    /// <summary>The gap between the caption and each line.</summary>
    public void SetInterval(float interval) => One?.SetInterval(interval);

    /// <summary>The margin between each line and the outer edge.</summary>
    public void SetOutInterval(float outinterval) => One?.SetOutInterval(outinterval);

    public void SetY(float y) => Node.MakeRect().Place = new(0, y);
}

/// <summary>The caption itself, with a line in the middle of the room on either side.</summary>
public sealed class UILineCtrlOne : Component
{
    public Node? mParent;
    public Label text = null!;
    public Node Image_Left = null!;
    public Node Image_Right = null!;
    public float interval = 15;
    public float outinterval;

    /// <summary>
    /// Places the lines even if no setter has been called.
    /// </summary>
    protected override void FirstFrame() => Fit();

    public void SetText(string value)
    {
        text.Text = value;
        Fit();
    }

    public void SetFontSize(int size)
    {
        text.Size = size;
        Fit();
    }

    public void SetColor(Colour color) => text.Colour = color;

    public void SetInterval(float interval)
    {
        this.interval = interval;
        Fit();
    }

    public void SetOutInterval(float outinterval)
    {
        this.outinterval = outinterval;
        Fit();
    }

    public void SetY(float y) => Node.MakeRect().Place = new(0, y);

    void Fit()
    {
        // Without mParent the node's own width is the room.
        float room = (mParent ?? Node).MakeRect().Width;
        float caption = text.PreferredWidth;
        // What is left for each line: room 400, caption 100, interval 15 and outinterval 0 give
        // 135. The lines then centre at -132.5 and 132.5, measured from the middle of the caption.
        // Fit moves them but leaves their widths alone.
        float side = (room - caption - 2 * interval - 2 * outinterval) / 2;
        Image_Left.MakeRect().Place = new(-room / 2 + outinterval + side / 2, 0);
        Image_Right.MakeRect().Place = new(caption / 2 + interval + side / 2, 0);
    }
}
