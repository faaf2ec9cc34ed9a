using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>Shows rewards one after the other, each large in a window of its own.</summary>
public sealed class OneByOneReveal(List<DropData> rewards, Action onAllShown)
{
    int currentIndex;
    Tween? next;
    bool isStopped;

    public void PlayCurrent()
    {
        if (currentIndex < rewards.Count)
            next = Tweens.Sequence().Call(ShowCurrent);
        else
            onAllShown();
    }

    public void Stop()
    {
        isStopped = true;
        next?.Kill();
    }

    // The window gets a copy, so that the hook does not stay on the caller's reward.
    void ShowCurrent()
    {
        var reward = rewards[currentIndex];
        SoundUIType.eReward.Play();
        BoxOpenOneUICtrl.Show(new DropData(reward.type, reward.id, reward.count) { OnClose = OnOneUIClose });
    }

    void OnOneUIClose()
    {
        if (isStopped)
            return;
        currentIndex++;
        PlayCurrent();
    }
}
