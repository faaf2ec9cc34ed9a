using Engine.Animation;
using Engine.Drawing;

namespace Kilnheart;

// Small motions that a template can give to its nodes.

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
            Log.Once("跟随目标为空");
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

public sealed class PeltoMonoMove : Component
{
    /// <summary>Units a second, along its own axes or the world's.</summary>
    public Vector3 moveSpeed;
    public bool ownAxes = true;

    protected override void Frame() => Node.Move(moveSpeed * Updater.delta, ownAxes);
}

public sealed class PeltoMonoRotation : Component
{
    /// <summary>Degrees a second about each axis, its own or the world's.</summary>
    public Vector3 rotSpeed;
    public bool ownAxes = true;

    /// <summary>Instead: rotAngle degrees a second about rotAxis.</summary>
    public bool isAngle;
    public Vector3 rotAxis = Vector3.UnitY;
    public float rotAngle;

    protected override void Frame()
    {
        var turn = isAngle
            ? Quaternion.CreateFromAxisAngle(
                Vector3.Normalize(rotAxis),
                float.DegreesToRadians(rotAngle * Updater.delta)
            )
            : Node.TurnOf(rotSpeed * Updater.delta);
        Node.Rotation = ownAxes ? Node.Rotation * turn : turn * Node.Rotation;
    }
}

/// <summary>
/// Lets the texture of a line or trail run along it. Past its bounds the shift jumps back by a whole texture.
/// </summary>
public sealed class PeltoUVAnim : Component
{
    public Vector2 offsetSpeed = Vector2.One,
        offsetMin = -Vector2.One,
        offsetMax = Vector2.One;
    Material? animMaterial;
    Vector2 defOffset;

    protected override void Created()
    {
        if (animMaterial == null)
            SetMaterial(Get<Painter>()?.SharedMaterial);
    }

    public void SetMaterial(Material? material)
    {
        animMaterial = material;
        On = material?.Texture != null;
        if (On)
            defOffset = material!.Offset;
    }

    protected override void Frame()
    {
        var now = animMaterial!.Offset + offsetSpeed * Updater.delta;
        animMaterial.Offset = new(Wrap(now.X, offsetMin.X, offsetMax.X), Wrap(now.Y, offsetMin.Y, offsetMax.Y));
    }

    static float Wrap(float value, float min, float max) =>
        value > max ? value - 1
        : value < min ? value + 1
        : value;

    protected override void Destroyed()
    {
        if (animMaterial != null)
            animMaterial.Offset = defOffset;
    }
}

/// <summary>Plays one state from a point of it.</summary>
public sealed class PeltoAnimator : Component
{
    public string anim = "";
    public float time;

    public void PlayAnim()
    {
        if (Get<StatePlayer>() is { } player)
            player.Play(anim, time);
        else
            Log.Error("找不到动画控制器");
    }
}
