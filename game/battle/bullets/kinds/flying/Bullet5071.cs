namespace Kilnheart;

/// <summary>The Borer: starts a step ahead of where it is fired.</summary>
public sealed class Bullet5071 : BulletBase
{
    const float HeadStart = .7f;

    protected override void OnInit() => OnMove(HeadStart);
}
