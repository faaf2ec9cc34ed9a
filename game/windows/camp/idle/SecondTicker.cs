namespace Kilnheart;

/// <summary>Asked in every frame, it says yes once in each second of game time.</summary>
struct SecondTicker
{
    float seconds;

    public bool IsDue()
    {
        seconds += Clock.Delta;
        if (seconds < 1)
            return false;
        seconds -= 1;
        return true;
    }
}
