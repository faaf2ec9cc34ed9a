/*
 * Lays the poses that clips ask for over one node without losing what others write to it.
 * StoreRestPose must come first, since it fills both the rest values and the last written ones.
 * Apply then takes any difference between the node and the last written values as new rest, and
 * writes the rest combined with the pose. Now and Before are only kept here; AnimatedTree fills
 * and mixes them.
 */
using System.Numerics;
using Engine.Objects;

namespace Engine.Animation;

/// <summary>
/// A node moved by a player. Whatever anybody else writes to it meanwhile becomes its new rest pose, axis by axis:
/// the game may place or scale a node that a clip shakes.
/// </summary>
sealed class AnimatedNode(Node node)
{
    public readonly Node Node = node;
    public Pose Now = Pose.Rest;
    public Pose Before = Pose.Rest;
    /// <summary>
    /// These three flags say which parts Apply may touch; a part whose flag is off stays wholly
    /// with the game.
    /// </summary>
    public bool Moves;
    public bool Turns;
    public bool Sizes;

    Vector3 restPlace;
    Vector3 restSize;
    Vector3 writtenPlace;
    Vector3 writtenSize;
    Quaternion restTurn;
    Quaternion writtenTurn;

    Vector3 Place
    {
        // A Rect has no depth: Z reads as 0, and a Z that is written gets dropped.
        get => Node.Rect is { } rect ? new(rect.Place, 0) : Node.LocalPosition;
        set
        {
            if (Node.Rect is { } rect)
                rect.Place = new(value.X, value.Y);
            else
                Node.LocalPosition = value;
        }
    }

    public void StoreRestPose()
    {
        restPlace = Place;
        writtenPlace = restPlace;
        restTurn = Node.LocalRotation;
        writtenTurn = restTurn;
        restSize = Node.LocalScale;
        writtenSize = restSize;
        Now = Pose.Rest;
        Before = Pose.Rest;
    }

    public void Apply(in Pose pose, float reach)
    {
        // Only movement is scaled by reach; sizes and turns are the same for every body.
        if (Moves)
            Write(Place, ref restPlace, ref writtenPlace, pose.Move * reach, false);
        if (Sizes)
            Write(Node.LocalScale, ref restSize, ref writtenSize, pose.Size, true);
        if (!Turns)
            return;
        var turn = Node.LocalRotation;
        // A turn is taken over whole, not axis by axis as places and sizes are.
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
        // With rest.X 2 and a change of .5 this writes 2.5; if the game then sets 7, rest.X
        // becomes 7 and the next write is 7.5.
        written = scale ? rest * change : rest + change;
        if (now == written)
            return;
        if (scale)
            Node.LocalScale = written;
        else
            Place = written;
    }
}
