using System.Numerics;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>
/// What something asks for along one axis: never less than Least, gladly Preferred, and a share of what is left over.
/// </summary>
public readonly record struct Sizes(float Least, float Preferred, float Flexible = 0)
{
    public static readonly Sizes None = new(-1, -1, -1);

    /// <summary>Where one has nothing to say (below 0), the other counts.</summary>
    public Sizes Or(in Sizes other) =>
        new(
            Least < 0 ? other.Least : Least,
            Preferred < 0 ? other.Preferred : Preferred,
            Flexible < 0 ? other.Flexible : Flexible
        );
}

/// <summary>
/// For components that know how large their node wants to be. across: the width is asked for, else the height.
/// </summary>
public interface ISized
{
    Sizes Sizes(bool across);
}

/// <summary>Overrules what a node asks for in a row, column or grid. Numbers below 0 say nothing.</summary>
public sealed class LayoutItem : Component
{
    static readonly Vector2 silent = new(-1);

    [Stored]
    public Vector2 Least
    {
        get;
        set => Change(ref field, value);
    } = silent;

    [Stored]
    public Vector2 Preferred
    {
        get;
        set => Change(ref field, value);
    } = silent;

    [Stored]
    public Vector2 Flexible
    {
        get;
        set => Change(ref field, value);
    } = silent;

    /// <summary>The row, column or grid leaves this node alone.</summary>
    [Stored]
    public bool Ignored
    {
        get;
        set => Change(ref field, value);
    }

    void Change<T>(ref T field, T value)
    {
        field = value;
        Layouts.Changed(this);
    }

    internal Sizes Sizes(bool across) =>
        across ? new(Least.X, Preferred.X, Flexible.X) : new(Least.Y, Preferred.Y, Flexible.Y);
}
