using System.Numerics;

namespace Engine.Input;

/// <summary>
/// One pointer: the mouse (id 0) or a finger. Positions in layout units, from the lower left corner of the picture.
/// </summary>
public sealed class Touch
{
    public int Id { get; internal init; }
    public Vector2 At { get; internal set; }

    /// <summary>Its way since the frame before.</summary>
    public Vector2 Moved { get; internal set; }

    /// <summary>
    /// Pressed, and released, since the frame before: true in exactly one frame. Both can be true in the same one.
    /// </summary>
    public bool Down { get; internal set; }
    public bool Up { get; internal set; }
    public bool Held { get; internal set; }
}
