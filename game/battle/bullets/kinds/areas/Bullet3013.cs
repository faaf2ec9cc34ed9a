namespace Kilnheart;

/// <summary>The flash of light that a skill adds to a hit. Its own hits add none.</summary>
public sealed class Bullet3013 : BulletBase
{
    const float HitDelaySeconds = .03f;

    public override bool GetLight45() => true;

    protected override void OnInit() => SetBoxEnableOnce(HitDelaySeconds);
}
