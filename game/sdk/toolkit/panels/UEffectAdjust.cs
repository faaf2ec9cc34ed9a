using Engine.Drawing;

namespace Kilnheart;

/// <summary>Tells the material of an effect where it stands, and how large its root is.</summary>
public sealed class UEffectAdjust : Component
{
    public bool isShareMat = true;

    /// <summary>None: the top of its tree.</summary>
    public Node? mTransRoot;

    Material? material;

    protected override void FirstFrame()
    {
        var painter = Get<Painter>();
        material = isShareMat ? painter?.SharedMaterial : painter?.Material;
        if (mTransRoot != null)
            return;
        mTransRoot = Node;
        while (mTransRoot.Parent != null)
            mTransRoot = mTransRoot.Parent;
    }

    protected override void LateFrame()
    {
        material?.Set("_Position", new Vector4(Node.Position, 0));
        material?.Set("_Scale", new Vector4(mTransRoot!.WorldScale, 0));
    }
}
