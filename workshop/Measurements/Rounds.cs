namespace Workshop;

/// <summary>
/// The same measurement several times over, each in a process of its own. Now and then the system holds up a single
/// picture, another one in each round; what the game itself is slow at is slow in all of them.
/// </summary>
static class Rounds
{
    const int Count = 3;

    /// <summary>Each thing as it was in the round that did it fastest. All rounds do the same in the same order.</summary>
    public static List<T> Fastest<T>(Func<List<T>> round, Func<T, double> milliseconds)
    {
        List<List<T>> rounds = [.. Enumerable.Range(0, Count).Select(_ => round())];
        if (rounds.Any(one => one.Count != rounds[0].Count))
            throw new InvalidOperationException(
                $"The rounds went apart, after {string.Join(", ", rounds.Select(one => one.Count))} things. "
                    + "Something in the game now depends on the clock instead of the seed."
            );
        return [.. rounds[0].Select((_, at) => rounds.Select(one => one[at]).MinBy(milliseconds)!)];
    }
}
