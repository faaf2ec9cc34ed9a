namespace Engine.Drawing;

/// <summary>Lets something fade in that had to wait for the <see cref="Allowance"/>.</summary>
struct Arrival
{
    const int FadePictures = 3;

    long wholeFromPicture;

    /// <summary>1 unless it had to wait just now.</summary>
    public readonly float Opacity => Math.Min(1 - (wholeFromPicture - Allowance.PictureCount) / (float)FadePictures, 1);

    /// <summary>False if it has to wait for a later picture.</summary>
    public bool MayPrepare(double milliseconds)
    {
        if (Allowance.Grants(milliseconds))
            return true;
        wholeFromPicture = Allowance.PictureCount + FadePictures;
        return false;
    }
}
