namespace Kilnheart;

/// <summary>Rows of Sound_sound that bosses play once for a whole volley.</summary>
public static class VolleySounds
{
    public const int Puff = 2005001;
    public const int Spray = 2003004;
}
