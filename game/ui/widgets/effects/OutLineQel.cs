using Engine.Interface;

namespace Qel.UI;

/// <summary>An outline around a text, and once more around each layer below it.</summary>
public sealed class OutLineQel : CopyEffect
{
    const float DOWNWIDTH = -3;
    public List<Vector2> shadowPosList = [default, new(0, DOWNWIDTH)];

    public override void Change(Mesh mesh)
    {
        var block = new Block(mesh);
        foreach (var layer in shadowPosList)
        {
            var offset = layer * LayerUnit;
            if (layer != default)
                Copy(ref block, offset, effectColor, next: true);
            Surround(ref block, offset, next: true);
        }
    }
}
