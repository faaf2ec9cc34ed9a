namespace Engine.Steps;

/// What a routine waits for: "yield return Wait.Seconds(2);". Every wait lasts at least until the next frame,
/// except for a routine that has already ended.
public readonly struct Wait
{
    internal enum Kinds : byte { Frame, Seconds, RealSeconds, EndOfFrame, Condition, Routine }

    internal readonly Kinds Kind;
    internal readonly float Length;
    internal readonly object? On;

    Wait(Kinds kind, float length = 0, object? on = null) { Kind = kind; Length = length; On = on; }

    /// Until the routines of the next frame run.
    public static Wait Frame => default;
    /// Seconds of game time: they stand still while the game is paused.
    public static Wait Seconds(float seconds) => new(Kinds.Seconds, seconds);
    /// Seconds that run on through a pause.
    public static Wait RealSeconds(float seconds) => new(Kinds.RealSeconds, seconds);
    /// Until layouts are done, before what was destroyed goes.
    public static Wait EndOfFrame => new(Kinds.EndOfFrame);
    /// Asked once a frame.
    public static Wait Until(Func<bool> done) => new(Kinds.Condition, 0, done);
    public static Wait For(Routine routine) => new(Kinds.Routine, 0, routine);

    public static implicit operator Wait(Routine routine) => For(routine);
}
