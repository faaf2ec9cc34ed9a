namespace Kilnheart;

/// <summary>The places in a run at which a rewarded video is offered, by their numbers at the publisher.</summary>
public enum RunVideo
{
    FirstSkill = -3,
    ExtraSpin = -4,
    Revive = -5,
    MoreGold = -7,
    Wish = -8,
}

public static class RunVideos
{
    public static bool IsOffered(this RunVideo place) =>
        ServerDataControl.instance.OpenAd && LocalSave.Instance.isHaveVideo((int)place);

    public static void Play(this RunVideo place, Action onWatched, Action? onFailed = null) =>
        LocalSave.Instance.ShowAdAndVideo((int)place, onWatched, onFailed);
}
