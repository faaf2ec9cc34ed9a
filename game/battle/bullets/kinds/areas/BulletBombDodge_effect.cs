using Engine.Drawing;

namespace Kilnheart;

/// <summary>An effect along a beam: a short beam throws up less than a long one. It is hidden by who stands before it.</summary>
public sealed class BulletBombDodge_effect : Component
{
    public Particles effect01 = null!;

    List<Painter> renderers = [];
    int[] counts01 = [];

    protected override void Created()
    {
        renderers = Node.GetAllBelow<Painter>(inactiveToo: true);
        counts01 = [.. effect01.Clouds.Select(static cloud => (int)cloud.Layer.Burst.To)];
    }

    /// <summary>1 is the length for which the effect was drawn.</summary>
    public void SetScale(float share)
    {
        foreach (var renderer in renderers)
        {
            renderer.SortingLayer = "Player";
            renderer.Order = (int)-Node.Position.Z;
        }
        for (int i = 0; i < counts01.Length; i++)
            effect01.Clouds[i].MostPerBurst = (short)(counts01[i] * share);
    }
}
