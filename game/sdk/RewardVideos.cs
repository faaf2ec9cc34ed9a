namespace Kilnheart;

/// <summary>Shows the videos that a phone has.</summary>
public static class RewardVideos
{
    extension(LocalSave save)
    {
        /// <summary>Shows a video for a reward. A desktop has none, and gives the reward at once.</summary>
        /// <param name="pos">What it is for, as a negative number.</param>
        public void ShowAdAndVideo(int pos, Action successCallBack, Action? failCallBack = null)
        {
            if (!JavaBridge.HasLibrary)
            {
                Debugger.Log("视频播放");
                successCallBack();
                return;
            }
            if (save.isVip)
            {
                successCallBack();
                return;
            }
            var musicBack = Silence();
            VyrSDK.ShowAdAndVideo(
                pos,
                (_, type, code, _) =>
                {
                    musicBack();
                    Debugger.Log(Utils.FormatString("进入视频播放回调{0}", type));
                    if (type != PushType.Video)
                        return;
                    bool good = code is AdPlayResultCode.Success or AdPlayResultCode.SkippedForVip;
                    if (good)
                        successCallBack();
                    else
                        failCallBack?.Invoke();
                    if (code != AdPlayResultCode.Success)
                        TipsUIManager.Instance.Show(
                            Say(
                                code switch
                                {
                                    AdPlayResultCode.SkippedForVip => "会员跳过",
                                    AdPlayResultCode.LimitReached => "当前视频播放次数达到上限,请重启游戏或明日再尝试",
                                    AdPlayResultCode.Skipped => "视频播放跳过",
                                    _ => "当前网络不稳定,请连接网络,重新登录",
                                }
                            )
                        );
                }
            );
        }

        /// <summary>Shows a video without a reward. A desktop has none.</summary>
        public void ShowThirdVideo(int pos)
        {
            if (!ServerDataControl.instance.OpenAd)
                return;
            Debugger.Log("播放插屏广告");
            if (!JavaBridge.HasLibrary)
                return;
            var musicBack = Silence();
            VyrSDK.ShowAdAndVideo(pos, (_, _, _, _) => musicBack());
        }

        public bool isHaveVideo(int pos) => VyrSDK.checkCanDisplayVideoEnter(pos);
    }

    // Turns the music off. The returned action turns it on again, if it was on.
    static Action Silence()
    {
        if (GameLogic.Sound is not { } sound || !sound.GetMusic())
            return () => { };
        sound.SetMusic(false);
        return () => sound.SetMusic(true);
    }
}
