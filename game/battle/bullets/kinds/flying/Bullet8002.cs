namespace Kilnheart;

/// <summary>A knife, whose trail is longer while it pierces.</summary>
public class Bullet8002 : BulletBase
{
    protected override bool HasPiercingTrail => true;
}
