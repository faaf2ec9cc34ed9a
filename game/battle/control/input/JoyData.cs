namespace Kilnheart;

public enum JoyNameType
{
    MoveJoy,
    AttackJoy,
}

/// <summary>A wish to move or to aim: one sample of the joystick, or the same made up by a behaviour.</summary>
public struct JoyData
{
    public const string MoveJoy = ConstString.MoveJoy;
    public const string AttackJoy = ConstString.AttackJoy;

    /// <summary><see cref="MoveJoy"/> or <see cref="AttackJoy"/>. Listeners ignore samples of the other name.</summary>
    public string name;

    /// <summary>On the ground plane. The joystick stretches its depth like the room's cells.</summary>
    public Vector3 direction;

    /// <summary>Where to move regardless of the facing; zero to use <see cref="direction"/>.</summary>
    public Vector3 _moveDirection;

    /// <summary>Heading in degrees: 0 up the screen, 90 to the right.</summary>
    public float angle;

    /// <summary>How far the stick is pushed, in layout units.</summary>
    public float length;
    public int type;

    /// <summary>The animation event that the start of a move sends.</summary>
    public string action;

    /// <summary>A sample for running that has no direction yet.</summary>
    public static JoyData Move => new() { name = MoveJoy, action = AnimationCtrlBase.Run };

    public readonly Vector3 MoveDirection => _moveDirection != Vector3.Zero ? _moveDirection : direction;

    public void Revert()
    {
        direction = -direction;
        angle = (angle + 180) % 360;
    }

    /// <summary>Centres the stick and keeps the heading.</summary>
    public void Zero()
    {
        length = 0;
        direction = Vector3.Zero;
    }

    public void UpdateDirectionByAngle(float angle)
    {
        this.angle = angle;
        direction.X = MathQel.Sin(angle);
        direction.Z = MathQel.Cos(angle);
    }
}
