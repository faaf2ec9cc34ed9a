using Engine.Animation;
using Engine.Interface;

namespace Kilnheart;

/// <summary>One tab of the menu's bottom bar.</summary>
public sealed class MainTab : Component
{
    const float OpenWidth = 240;
    const float ClosedWidth = 96;

    public ButtonCtrl Button = null!;
    public ClipPlayer child = null!;
    public Node Image = null!;
    public Node Lock = null!;
    public Label Text = null!;
    public RedNodeCtrl RedNode = null!;

    public bool Locked
    {
        get => Lock.Active;
        set
        {
            Lock.Active = value;
            Image.Active = !value;
            Button.SetEnable(!value);
        }
    }

    public void SetOpen(bool open) => Button.Node.Rect!.Width = open ? OpenWidth : ClosedWidth;

    public void Play(string clip) => child.PlayAnew(clip);

    /// <summary>A count below 1 hides the badge, and so does the tab's lock.</summary>
    public void SetRedCount(RedNodeType type, int count)
    {
        RedNode.SetType(type);
        RedNode.Value = Locked ? 0 : count;
    }
}
