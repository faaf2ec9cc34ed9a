using System.Numerics;

namespace Engine.Input;

/// One pointer: the mouse (id 0) or a finger. Positions in layout units, from the lower left corner of the picture.
public sealed class Touch
{
    public int Id { get; internal init; }
    public Vector2 At { get; internal set; }
    /// Where it was last pressed.
    public Vector2 Start { get; internal set; }
    /// Its way since the frame before.
    public Vector2 Moved { get; internal set; }
    /// Pressed, and released, since the frame before: true in exactly one frame. Both can be true in the same one.
    public bool Down { get; internal set; }
    public bool Up { get; internal set; }
    public bool Held { get; internal set; }
}
