using Engine.Interface;

namespace Kilnheart;

/// <summary>Beside an image of a run's window: shows the sprite of this name from the place that the run has reached.</summary>
public sealed class PlaceSprite : Component
{
    public string Picture = "";

    protected override void Enabled() => Get<Image>()!.Sprite = SpriteManager.GetMap(Picture);
}
