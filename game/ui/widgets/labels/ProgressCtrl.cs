/*
 * Draws a fraction as a bar by resizing one fill node. Each write to Value is clamped, then
 * Refresh multiplies it by the full width that FindFill measured when it first found the node.
 */
namespace Kilnheart;

/// <summary>A bar whose child "Slider/Fill" is as wide as the value says.</summary>
public class ProgressCtrl : Component
{
    public enum ProgressDirection
    {
        LeftToRight,
    }

    public ProgressDirection direction;

    Rect? fill;
    float width;
    float height;
    float _Value;

    protected override void Created()
    {
        FindFill();
        OnAwake();
    }

    protected virtual void OnAwake() { }

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get => _Value;
        set
        {
            _Value = Math.Clamp(value, 0, 1);
            Refresh();
        }
    }

    void FindFill()
    {
        if (fill != null || Node.Find("Slider/Fill") is not { } node)
            return;
        fill = node.MakeRect();
        width = fill.Width;
        height = fill.Height;
        // A fill that starts without width borrows its parent's size as the full one; otherwise
        // each value would give width 0.
        if (width == 0 && node.Parent?.Rect is { } above)
        {
            width = above.Width;
            height = above.Height;
        }
    }

    void Refresh()
    {
        FindFill();
        if (fill == null)
            return;
        fill.Size = new(_Value * width, height);
    }
}
