using Engine.Objects;

namespace Engine.Interface;

/// <summary>On or off, by touch or by code. Toggles below the same ToggleGroup switch each other off.</summary>
public sealed class Toggle : Component, IPointerClick
{
    bool on;

    /// <summary>Shown while on; Off is shown while it is not.</summary>
    [Stored]
    public Node? Mark { get; set; }

    [Stored]
    public Node? Off { get; set; }
    public event Action<bool>? Changed;

    [Stored]
    public bool IsOn
    {
        get => on;
        set
        {
            if (on == value)
                return;
            on = value;
            if (Node is null)
                return; // a template is being filled in
            Show();
            if (on)
                Node.GetAbove<ToggleGroup>()?.Choose(this);
            Changed?.Invoke(on);
        }
    }

    protected internal override void Enabled()
    {
        Show();
        if (on)
            Node.GetAbove<ToggleGroup>()?.Choose(this);
    }

    public void PointerClick(PointerEvent e)
    {
        if (on && Node.GetAbove<ToggleGroup>() is { MayBeEmpty: false })
            return;
        IsOn = !on;
    }

    void Show()
    {
        if (Mark.Exists())
            Mark.Active = on;
        if (Off.Exists())
            Off.Active = !on;
    }
}

/// <summary>At most one toggle beneath is on.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>A touch may switch off the last one that is on.</summary>
    [Stored]
    public bool MayBeEmpty { get; set; }

    internal void Choose(Toggle chosen)
    {
        foreach (var other in Node.GetAllBelow<Toggle>(inactiveToo: true))
            if (other != chosen && other.Node.GetAbove<ToggleGroup>() == this)
                other.IsOn = false;
    }
}
