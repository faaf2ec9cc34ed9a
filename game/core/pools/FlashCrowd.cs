namespace Kilnheart;

/// <summary>
/// Lets only so many flashes of a kind start at once. With many skills a volley lands by the hundred: further flashes
/// would hide the fight, and could not be told apart.
/// </summary>
sealed class FlashCrowd
{
    const int MostOfAKind = 30;
    const float Seconds = .25f;

    /// <summary>What only shows that a shot starts, lands or jumps on, and ends by itself.</summary>
    static readonly string[] flashes = ["Effect/hit/", "Game/BulletCreate/", "Effect/Attributes/ThunderLine"];

    readonly Dictionary<string, Queue<double>> starts = [];

    /// <summary>Whether one more may start, which is then counted. Other effects always may.</summary>
    public bool TryStart(string path)
    {
        if (!IsFlash(path))
            return true;
        if (!starts.TryGetValue(path, out var recent))
            starts.Add(path, recent = new(MostOfAKind));
        while (recent.TryPeek(out var oldest) && Clock.Since(oldest) >= Seconds)
            recent.Dequeue();
        if (recent.Count >= MostOfAKind)
            return false;
        recent.Enqueue(Updater.AliveTime);
        return true;
    }

    static bool IsFlash(string path)
    {
        foreach (string flash in flashes)
            if (path.StartsWith(flash, StringComparison.Ordinal))
                return true;
        return false;
    }
}
