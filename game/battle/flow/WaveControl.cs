using Engine.Drawing;

namespace Kilnheart;

/// <summary>A ring that spreads over the ground and fades.</summary>
public sealed class WaveControl : Component
{
    public SpriteView Plane = null!;

    /// <summary>Growth of the ring's scale in a second.</summary>
    public float speed = 5;

    /// <summary>Its life in seconds.</summary>
    public float wavetime = 2;

    float currenttime;

    protected override void Frame()
    {
        currenttime += Clock.Delta;
        Plane.Node.LocalScale = new(currenttime * speed, 1, currenttime * speed);
        Plane.Colour = Plane.Colour with { A = Math.Max(0, 1 - currenttime / wavetime) };
        if (currenttime >= wavetime)
            Node.Destroy();
    }
}
