using System.Numerics;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>
/// Shows a share of a whole by how far its fill reaches. The fill keeps its round ends; what is too short for both is cut
/// off straight.
/// </summary>
public class Progress : Component
{
    /// <summary>So much shows of even the smallest share, in units of the layout.</summary>
    const float LeastReach = 3;

    float value;
    float least;
    float most = 1;

    /// <summary>Hangs in the node that it fills.</summary>
    [Stored]
    public Node? Fill { get; set; }

    [Stored]
    public float Least
    {
        get => least;
        set
        {
            least = value;
            Refresh();
        }
    }

    [Stored]
    public float Most
    {
        get => most;
        set
        {
            most = value;
            Refresh();
        }
    }

    /// <summary>Always between Least and Most.</summary>
    [Stored]
    public float Value
    {
        get => value;
        set
        {
            if (!created)
                this.value = value;
            else if (Accept(value))
                Show();
        }
    }

    /// <summary>0 to 1.</summary>
    public float Share
    {
        get => most > least ? (value - least) / (most - least) : 0;
        set => Value = least + value * (most - least);
    }

    void Refresh()
    {
        if (created)
        {
            value = Inside(value);
            Show();
        }
    }

    protected internal override void Created() => value = Inside(value); // the range may have been set after the value

    protected internal override void Enabled() => Show();

    /// <summary>Whether this is a change.</summary>
    protected virtual bool Accept(float wanted)
    {
        float before = value;
        value = Inside(wanted);
        return value != before;
    }

    protected virtual float Inside(float wanted) => Math.Clamp(wanted, least, Math.Max(least, most));

    protected virtual void Show()
    {
        if (!Fill.Exists())
            return;
        var rect = Fill.MakeRect();
        float track = Fill.Parent?.Rect?.Width ?? 0;
        float roundEnds = Math.Min(track, rect.Height);
        float reach = Math.Min(track, Math.Max(Share * track, LeastReach));
        float width = Math.Max(reach, roundEnds);
        rect.AnchorMin = new(0, rect.AnchorMin.Y);
        rect.AnchorMax = new(track > 0 ? width / track : Share, rect.AnchorMax.Y);
        if (Fill.Get<Image>() is { } image)
            image.Amount = width > 0 ? reach / width : 1;
        Fill.Active = Share > 0;
    }
}

/// <summary>A progress bar with a handle that can be dragged, or touched anywhere.</summary>
public sealed class Slider : Progress, IPointerDown, IDrag, IDragsAtOnce
{
    /// <summary>Its anchor follows the value; it hangs in the node in which it slides.</summary>
    [Stored]
    public Node? Handle { get; set; }

    [Stored]
    public bool Whole { get; set; }

    /// <summary>Told of every change, whoever made it.</summary>
    public event Action<float>? Changed;

    public void PointerDown(PointerEvent e) => Follow(e);

    public void Drag(PointerEvent e) => Follow(e);

    void Follow(PointerEvent e)
    {
        var track = Handle?.Parent ?? Fill?.Parent ?? Node;
        var rect = track.MakeRect();
        if (rect.Width > 0)
            Share = Math.Clamp((track.ToLocalPoint(new Vector3(e.Position, 0)).X - rect.Low.X) / rect.Width, 0, 1);
    }

    protected override float Inside(float wanted) => base.Inside(Whole ? MathF.Round(wanted) : wanted);

    protected override bool Accept(float wanted)
    {
        if (!base.Accept(wanted))
            return false;
        Show();
        Changed?.Invoke(Value);
        return true;
    }

    protected override void Show()
    {
        base.Show();
        if (!Handle.Exists())
            return;
        var rect = Handle.MakeRect();
        rect.AnchorMin = new(Share, rect.AnchorMin.Y);
        rect.AnchorMax = new(Share, rect.AnchorMax.Y);
    }
}
