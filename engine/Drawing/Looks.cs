namespace Engine.Drawing;

/// Has one colour over all it draws: images, texts, sprites, bodies. Tweens and clips find it by this.
public interface IColoured { Colour Colour { get; set; } }

/// Fades as a whole, with all beneath it: groups, bodies. Comes before the colour's own opacity when a node is faded.
public interface IFading { float Opacity { get; set; } }
