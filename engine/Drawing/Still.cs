using Engine.Objects;

namespace Engine.Drawing;

/// <summary>
/// Clay that never moves: floor, walls, stones, trees. It becomes part of the room's picture and costs nothing after
/// that, however much there is. Moving, changing or removing one draws its part of the picture anew.
/// </summary>
public sealed class Still : Component, IFollower
{
    string model = "";
    Colour colour = Colour.White;

    [Stored]
    public string Model
    {
        get => model;
        set
        {
            if (model != value)
            {
                model = value;
                Changed();
            }
        }
    }

    /// <summary>Times the clay's own colours.</summary>
    [Stored]
    public Colour Colour
    {
        get => colour;
        set
        {
            if (colour != value)
            {
                colour = value;
                Changed();
            }
        }
    }

    /// <summary>How it stands in the picture; none before it is drawn.</summary>
    internal StillClay? Drawn;

    protected internal override void Enabled()
    {
        StillRoom.Add(this);
        Node.Follow(this);
    }

    protected internal override void Disabled()
    {
        StillRoom.Remove(this);
        Node.Unfollow(this);
    }

    public void PlaceChanged() => Changed();

    void Changed()
    {
        if (Running)
            StillRoom.Changed = true;
    }
}
