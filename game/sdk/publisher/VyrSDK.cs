namespace Kilnheart;

public enum PushType { AD, Video, VyrWall = 3 }

/// How a video ended. The names are the publisher's.
public enum AdPlayResultCode { 成功, VIP跳过, CD, 上限, 其他广告播放中, 无数据, 跳过, 未知 }

/// The publisher's library. On a desktop there is none, and this is what stands in its place.
public static partial class VyrSDK
{
    /// Tests answer here as the library would.
    internal static Action<int, Action<bool, PushType, AdPlayResultCode, int>>? Player;

    /// position: below 0 a video with a reward.
    public static void ShowAdAndVideo(int position, Action<bool, PushType, AdPlayResultCode, int> resultCB)
    {
        if (Player != null) Player(position, resultCB);
        else resultCB(false, position < 0 ? PushType.Video : PushType.AD, AdPlayResultCode.未知, 0);
    }
    public static bool checkCanDisplayVideoEnter(int position) => true;
    public static int GetServerParamI(string key, int deaultVal) => deaultVal;
}
