namespace Kilnheart;

/// <summary>Decides which video is shown.</summary>
public static partial class AdsRequestHelper
{
    public static void Init() { }
}
