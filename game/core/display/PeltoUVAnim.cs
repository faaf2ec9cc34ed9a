using Engine.Drawing;

namespace Kilnheart;

/// <summary>
/// Lets the texture of a line or trail run along it. Past its bounds the shift jumps back by a whole texture.
/// </summary>
public sealed class PeltoUVAnim : Component
{
    public Vector2 offsetSpeed = Vector2.One,
        offsetMin = -Vector2.One,
        offsetMax = Vector2.One;
    Material? animMaterial;
    Vector2 defOffset;

    protected override void Created()
    {
        if (animMaterial == null)
            SetMaterial(Get<Painter>()?.SharedMaterial);
    }

    public void SetMaterial(Material? material)
    {
        animMaterial = material;
        On = material?.Texture != null;
        if (On)
            defOffset = material!.Offset;
    }

    protected override void Frame()
    {
        var now = animMaterial!.Offset + offsetSpeed * Updater.delta;
        animMaterial.Offset = new(Wrap(now.X, offsetMin.X, offsetMax.X), Wrap(now.Y, offsetMin.Y, offsetMax.Y));
    }

    static float Wrap(float value, float min, float max) =>
        value > max ? value - 1
        : value < min ? value + 1
        : value;

    protected override void Destroyed()
    {
        if (animMaterial != null)
            animMaterial.Offset = defOffset;
    }
}
