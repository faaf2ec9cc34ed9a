using Engine.Interface;

namespace Kilnheart;

/// <summary>Takes a touch on the place of a native ad, so that nothing beneath it does.</summary>
public sealed class NativeAdClickHandler : Component, IPointerDown
{
    public void PointerDown(PointerEvent e) { }
}
