using Engine.Interface;

namespace Qel.UI;

/// <summary>Takes the colours out of a picture while it is switched on.</summary>
public sealed class GrayColor : Component
{
    protected override void Enabled()
    {
        if (Get<Image>() is { } image)
            image.Grey = true;
    }

    protected override void Disabled()
    {
        if (Get<Image>() is { } image)
            image.Grey = false;
    }
}
