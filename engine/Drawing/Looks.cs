namespace Engine.Drawing;

/// Has one colour over all it draws.
public interface IColoured { Colour Colour { get; set; } }

/// Fades as a whole.
public interface IFading { float Opacity { get; set; } }
