using System.Numerics;
using Engine.Objects;

namespace Engine.Animation;

/// <summary>What a clip makes of one node: a place, turn and size counted from its rest pose.</summary>
struct Pose
{
    public Vector3 Move,
        Turn,
        Size;
    public static readonly Pose Rest = new() { Size = Vector3.One };

    public static Pose Mix(in Pose a, in Pose b, float share) =>
        new()
        {
            Move = Vector3.Lerp(a.Move, b.Move, share),
            Turn = Vector3.Lerp(a.Turn, b.Turn, share),
            Size = Vector3.Lerp(a.Size, b.Size, share),
        };
}

/// <summary>
/// A node moved by a player. Whatever anybody else writes to it meanwhile becomes its new rest pose, axis by axis:
/// the game may place or scale a node that a clip shakes.
/// </summary>
sealed class Limb(Node node)
{
    public readonly Node Node = node;
    public Pose Now = Pose.Rest,
        Before = Pose.Rest;
    public bool Moves,
        Turns,
        Sizes;

    Vector3 restPlace,
        restSize,
        writtenPlace,
        writtenSize;
    Quaternion restTurn,
        writtenTurn;

    Vector3 Place
    {
        get => Node.Rect is { } r ? new(r.Place, 0) : Node.LocalPosition;
        set
        {
            if (Node.Rect is { } r)
                r.Place = new(value.X, value.Y);
            else
                Node.LocalPosition = value;
        }
    }

    public void TakeRest()
    {
        restPlace = writtenPlace = Place;
        restTurn = writtenTurn = Node.LocalRotation;
        restSize = writtenSize = Node.LocalScale;
        Now = Before = Pose.Rest;
    }

    public void Show(in Pose pose, float reach)
    {
        if (Moves)
            Write(Place, ref restPlace, ref writtenPlace, pose.Move * reach, false);
        if (Sizes)
            Write(Node.LocalScale, ref restSize, ref writtenSize, pose.Size, true);
        if (!Turns)
            return;
        var turn = Node.LocalRotation;
        if (turn != writtenTurn)
            restTurn = turn;
        var wanted = pose.Turn == default ? restTurn : restTurn * Node.TurnOf(pose.Turn);
        if (turn != wanted)
            Node.LocalRotation = wanted;
        writtenTurn = wanted;
    }

    void Write(Vector3 now, ref Vector3 rest, ref Vector3 written, Vector3 change, bool scale)
    {
        if (now != written)
        {
            if (now.X != written.X)
                rest.X = now.X;
            if (now.Y != written.Y)
                rest.Y = now.Y;
            if (now.Z != written.Z)
                rest.Z = now.Z;
        }
        written = scale ? rest * change : rest + change;
        if (now == written)
            return;
        if (scale)
            Node.LocalScale = written;
        else
            Place = written;
    }
}
