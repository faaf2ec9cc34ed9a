using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>Gives a part of a panel a drawing order of its own when the panel first opens.</summary>
public sealed class UResetPanelChilrenLayer : Component
{
    public int thisLayer;

    /// <summary>Sets the order, and goes.</summary>
    internal void Apply()
    {
        if (Get<Canvas>() == null && Get<ISorted>() is { } renderer)
            renderer.Order = thisLayer;
        else
        {
            var canvas = Get<Canvas>() ?? Node.Add<Canvas>();
            canvas.Apart = true;
            canvas.Order = thisLayer;
        }
        Destroy();
    }
}
