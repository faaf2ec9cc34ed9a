namespace Kilnheart;

/// <summary>A sword that fades in where it appears, then flies.</summary>
public sealed class Bullet3014 : BulletBase
{
    const float FadeSeconds = 1;

    protected override void OnInit() => SetOpacity(0);

    protected override void OnUpdate()
    {
        SetOpacity(MathQel.Clamp01(Age / FadeSeconds));
        if (Age > FadeSeconds)
            base.OnUpdate();
    }
}
