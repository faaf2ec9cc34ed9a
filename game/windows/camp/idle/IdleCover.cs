using Engine.Interface;

namespace Kilnheart;

/// <summary>Beside a group: the scenery that hides a fight of the idle page until it can be shown.</summary>
public sealed class IdleCover : Component
{
    const float FadeSeconds = .3f;

    Routine? waiting;
    Tween? fade;

    Group Group => Get<Group>()!;

    public void Show()
    {
        waiting?.Stop();
        fade?.Kill();
        Node.Active = true;
        Group.Opacity = 1;
    }

    public void ShowUntilFight()
    {
        Show();
        waiting = this.Run(GiveWay());
    }

    IEnumerator<Wait> GiveWay()
    {
        yield return Wait.Until(static () => !IdleBattle.IsSettingUp);
        fade = Tweens
            .To(() => Group.Opacity, opacity => Group.Opacity = opacity, 0f, FadeSeconds)
            .For(this)
            .Unscaled()
            .OnEnded(() => Node.Active = false);
    }
}
