using Engine.Steps;

namespace Engine.Drawing;

/// <summary>Lets something fade in that had to wait for the <see cref="Allowance"/>.</summary>
struct Arrival
{
    const int FadeFrames = 4;

    long wholeFromFrame;

    /// <summary>1 unless it had to wait just now.</summary>
    public readonly float Opacity => Math.Clamp(1 - (wholeFromFrame - Clock.Frame) / (float)FadeFrames, 0, 1);

    /// <summary>False if it has to wait for a later picture.</summary>
    public bool MayPrepare(double milliseconds)
    {
        if (Allowance.Grants(milliseconds))
            return true;
        wholeFromFrame = Clock.Frame + FadeFrames;
        return false;
    }
}
