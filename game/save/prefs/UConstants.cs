namespace Kilnheart;

/// <summary>The two items that are money.</summary>
public static class UConstants
{
    public const int COIN_ID = 2,
        DIAMOND_ID = 1;
}
