namespace Kilnheart;

/// <summary>Keeps up with another node, on the axes that are set.</summary>
public sealed class PeltoFollow : Component
{
    public Node? target;

    /// <summary>In the world, or among its siblings.</summary>
    public bool isGlobal = true;
    public bool isRot = true,
        isPosX = true,
        isPosY = true,
        isPosZ = true;
    Vector3 selfVec;

    protected override void FirstFrame()
    {
        if (target == null)
            On = false;
        else
            selfVec = isGlobal ? Node.Position : Node.LocalPosition;
    }

    protected override void LateFrame()
    {
        if (!target.Exists())
        {
            Log.Once($"跟随目标为空: \"{Node.Path}\" has nothing to follow.");
            return;
        }
        var to = isGlobal ? target.Position : target.LocalPosition;
        selfVec = new(isPosX ? to.X : selfVec.X, isPosY ? to.Y : selfVec.Y, isPosZ ? to.Z : selfVec.Z);
        if (isGlobal)
            Node.Position = selfVec;
        else
            Node.LocalPosition = selfVec;
        if (isRot)
            Node.Rotation = target.Rotation;
    }

    /// <summary>At once, without waiting for the next frame.</summary>
    public void SetFollow()
    {
        FirstFrame();
        if (On)
            LateFrame();
    }
}
