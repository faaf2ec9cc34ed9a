using Engine.Steps;
using Kilnheart;

namespace Workshop.Soaking;

/// <summary>
/// Minimises the game, clicks twice or ends the program within a second of whatever happens in a run. After each kind of
/// happening it likes best what it has done there least.
/// </summary>
public sealed class Interruptions(Random chance)
{
    public enum Kind
    {
        None,
        Minimise,
        DoubleClick,
        End,
    }

    const int FramesOfASecond = 60;

    static readonly Kind[] kinds = [Kind.Minimise, Kind.DoubleClick, Kind.End];

    readonly Dictionary<(string Happening, Kind Kind), int> counts = [];
    string stateBefore = "";
    (string Happening, Kind Kind) next;
    long nextFrame = long.MaxValue;

    /// <summary>How many pass by for each interruption.</summary>
    public int HappeningsBetween { get; set; } = 30;

    static string StateOfRun =>
        GameLogic.Self is { } hero
            ? $"{GameLogic.Release.Game.RoomState}, {(hero.GetIsDead() ? "fallen" : "alive")}, "
                + $"{(GameLogic.Room?.IsDoorOpen() == true ? "door open" : "door shut")}"
            : "no hero";

    /// <summary>A window opens or closes, or the run's state changes.</summary>
    public void Hear(string happening)
    {
        bool isInRun = Screen.IsInRun || WindowUI.IsWindowOpened(WindowID.WindowID_BattleLoad);
        if (!isInRun || nextFrame != long.MaxValue || chance.Next(HappeningsBetween) > 0)
            return;
        next = (happening, kinds.MinBy(kind => counts.GetValueOrDefault((happening, kind)) + chance.NextDouble()));
        nextFrame = Clock.Frame + chance.Next(FramesOfASecond);
    }

    /// <summary>Call it in every frame. The answer is what is due in this one.</summary>
    public Kind Look(Trail trail)
    {
        if (StateOfRun is var state && state != stateBefore)
        {
            stateBefore = state;
            Hear(state);
        }
        if (Clock.Frame < nextFrame)
            return Kind.None;
        nextFrame = long.MaxValue;
        counts[next] = counts.GetValueOrDefault(next) + 1;
        trail.Add($"{next.Kind} soon after \"{next.Happening}\"");
        return next.Kind;
    }

    /// <summary>For a new start of the game, whose frames are counted anew.</summary>
    public void Forget() => nextFrame = long.MaxValue;

    public override string ToString() =>
        $"Interrupted: {counts.Values.Sum()} times, at {counts.Keys.Select(key => key.Happening).Distinct().Count()} kinds of moments";
}
