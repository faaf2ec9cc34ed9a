/*
 * Turns its node toward the target every frame, taking the main camera where no target is set, and
 * switches itself off if there is neither.
 */
using Engine.Drawing;

namespace Kilnheart;

/// <summary>Faces another node, or the camera.</summary>
public sealed class PeltoLookAt : Component
{
    public Node? target;

    protected override void FirstFrame()
    {
        target ??= Camera.Main?.Node;
        if (target == null)
            On = false;
    }

    protected override void Frame()
    {
        if (target.Exists())
            Node.LookAt(target.Position);
    }

    public void SetLook()
    {
        FirstFrame();
        Frame();
    }
}
