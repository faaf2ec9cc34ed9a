namespace Engine.Steps;

/// <summary>
/// What a routine waits for: "yield return Wait.Seconds(2);". Every wait lasts at least until the next frame,
/// except for a routine that has already ended.
/// </summary>
public readonly struct Wait
{
    internal enum Kinds : byte
    {
        Frame,
        Seconds,
        RealSeconds,
        EndOfFrame,
        Condition,
        Routine,
    }

    internal readonly Kinds Kind;
    internal readonly float Length;
    internal readonly object? On;

    Wait(Kinds kind, float length = 0, object? on = null)
    {
        Kind = kind;
        Length = length;
        On = on;
    }

    /// <summary>Until the routines of the next frame run.</summary>
    public static Wait Frame => default;

    /// <summary>Seconds of game time: they stand still while the game is paused.</summary>
    public static Wait Seconds(float seconds) => new(Kinds.Seconds, seconds);

    /// <summary>Seconds that run on through a pause.</summary>
    public static Wait RealSeconds(float seconds) => new(Kinds.RealSeconds, seconds);

    /// <summary>Until layouts are done, before what was destroyed goes.</summary>
    public static Wait EndOfFrame => new(Kinds.EndOfFrame);

    /// <summary>Asked once a frame.</summary>
    public static Wait Until(Func<bool> done) => new(Kinds.Condition, 0, done);

    public static Wait For(Routine routine) => new(Kinds.Routine, 0, routine);

    public static implicit operator Wait(Routine routine) => For(routine);
}
