/*
 * Counts rewarded videos during the first-day window and sends an event when a count reaches a
 * milestone. checkIsVideoLiker filters the plays and raises the counters, which are kept through
 * DataHelper. SendMilestone marks each event under its own name, so that later plays don't send it
 * again.
 */
namespace Kilnheart;

/// <summary>Reports, once for each installation, that a player has watched so many rewarded videos.</summary>
public static class VideoEvents
{
    const int VideosOfALiker = 3;
    static readonly int[] milestones = [7, 10, 13];
    static readonly int[] socialMilestones = [3, 5, 7];

    /// <summary>True until the day of the latest start is over.</summary>
    public static bool isFirstDay => Clock.Now - LAdsAPI.FirstInitTime <= TimeSpan.FromDays(1);

    public static void checkIsVideoLiker(string? channel, AdType type)
    {
        if (type != AdType.Video || !isFirstDay)
            return;
        try
        {
            // A facebook play raises both counters, its own and the common one; a null channel
            // raises only the common one.
            if (string.Equals(channel, "facebook", StringComparison.OrdinalIgnoreCase))
                CountSocialVideo();
            CountVideo();
        }
        catch (JavaException)
        {
            // A lost milestone must not keep the play from being counted.
        }
    }

    static void CountSocialVideo()
    {
        int times = DataHelper.Increase("fb_video_success_times__");
        foreach (int milestone in socialMilestones)
            sendFBVideoFirstEvent(times, milestone);
    }

    static void CountVideo()
    {
        int times = DataHelper.Increase("video_success_times__");
        if (times >= VideosOfALiker && DataHelper.MarkOnce("__VideoLike__Send__"))
            Send("VideoLike");
        foreach (int milestone in milestones)
            sendVideoFirstEvent(times, milestone);
    }

    public static void sendVideoFirstEvent(int times, int day) => SendMilestone("VideoFirstDayCount_", times, day);

    public static void sendFBVideoFirstEvent(int times, int day) => SendMilestone("VideoFirstDayFBCount_", times, day);

    static void SendMilestone(string prefix, int times, int milestone)
    {
        string name = prefix + milestone;
        // The count may be past the milestone: at 8 videos, the event for 7 still goes out if it
        // isn't marked. The count is tested first, so that a low one doesn't use up the mark.
        if (times >= milestone && DataHelper.MarkOnce(name))
            Send(name);
    }

    static void Send(string name)
    {
        PlatManager.CurrentPlat.SendFirebaseLog(name, "");
        PlatManager.CurrentPlat.SendFacebookLog(name, "");
    }
}
