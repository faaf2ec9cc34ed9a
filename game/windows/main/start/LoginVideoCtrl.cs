using Engine.Animation;

namespace Kilnheart;

/// <summary>Plays a film, which here is a clip that moves clay, and tells when it has reached its end.</summary>
public sealed class LoginVideoCtrl : Component
{
    public ClipPlayer mPlayer = null!;
    public Action? OnPlayEnd;

    Tween? playing;

    public void Play(string clip)
    {
        playing?.Kill();
        mPlayer.PlayAnew(clip);
        playing = Tweens.Sequence(this).Wait(mPlayer.LengthOf(clip)).Call(() => OnPlayEnd?.Invoke());
    }

    protected override void Disabled() => playing?.Kill();
}
