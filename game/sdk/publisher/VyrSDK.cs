namespace Kilnheart;

public enum PushType
{
    AD,
    Video,
    VyrWall = 3,
}

/// <summary>How a video ended. The names are the publisher's.</summary>
public enum AdPlayResultCode
{
    成功,
    VIP跳过,
    CD,
    上限,
    其他广告播放中,
    无数据,
    跳过,
    未知,
}

/// <summary>The publisher's library. On a desktop there is none, and this is what stands in its place.</summary>
public static partial class VyrSDK
{
    /// <summary>Tests answer here as the library would.</summary>
    internal static Action<int, Action<bool, PushType, AdPlayResultCode, int>>? Player;

    /// <summary>position: below 0 a video with a reward.</summary>
    public static void ShowAdAndVideo(int position, Action<bool, PushType, AdPlayResultCode, int> resultCB)
    {
        if (Player != null)
            Player(position, resultCB);
        else
            resultCB(false, position < 0 ? PushType.Video : PushType.AD, AdPlayResultCode.未知, 0);
    }

    public static bool checkCanDisplayVideoEnter(int position) => true;

    public static int GetServerParamI(string key, int deaultVal) => deaultVal;
}
