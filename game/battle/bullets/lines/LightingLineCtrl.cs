/*
 * Redraws the strip late in each frame from the cloud's node to the target's effect mask, and
 * leaves it as last drawn once either is gone.
 */
namespace Kilnheart;

/// <summary>The lightning from a cloud to its target.</summary>
public sealed class LightingLineCtrl : LineEffect
{
    Node? start;
    EntityBase? target;

    public void Init(Node child, EntityBase target)
    {
        start = child;
        this.target = target;
        LateFrame();
    }

    protected override void LateFrame()
    {
        if (start.Exists() && target.Exists() && target.m_Body.Exists())
            UpdateLine(start.Position, target.m_Body.EffectMask.Position);
    }
}
