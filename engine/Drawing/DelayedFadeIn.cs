namespace Engine.Drawing;

/// <summary>Lets something fade in that had to wait for the <see cref="FrameBudget"/>.</summary>
struct DelayedFadeIn
{
    const int FadePictures = 3;

    long wholeFromPicture;

    /// <summary>1 unless it had to wait just now.</summary>
    public readonly float Opacity =>
        Math.Min(1 - (wholeFromPicture - FrameBudget.PictureCount) / (float)FadePictures, 1);

    /// <summary>False if it has to wait for a later picture.</summary>
    public bool MayPrepare(double milliseconds)
    {
        if (FrameBudget.Grants(milliseconds))
            return true;
        Wait();
        return false;
    }

    /// <summary>It can't be shown in this picture.</summary>
    public void Wait() => wholeFromPicture = FrameBudget.PictureCount + FadePictures;
}
