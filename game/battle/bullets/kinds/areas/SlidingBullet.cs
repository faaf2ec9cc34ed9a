namespace Kilnheart;

/// <summary>A shock wave: the bullet stays where it is, while its hit box and its picture run forward.</summary>
/// <param name="length">How far the wave runs.</param>
/// <param name="seconds">How long it takes for that.</param>
/// <param name="restSeconds">How long it then stays at its end.</param>
public abstract class SlidingBullet(float length, float seconds, float restSeconds = 0) : BulletBase
{
    protected override void OnInit()
    {
        lifeLimit = seconds + restSeconds;
        SlideBox(0);
        childMesh?.Active = true;
    }

    // The front is gone at once; the track that it left sinks back.
    protected override void OnLinger(float seconds) => childMesh?.Active = false;

    protected override void OnUpdate() => SlideBox(length * MathQel.Clamp01(Age / seconds));
}

/// <summary>Bull: a quick shock wave.</summary>
public class Bullet1031() : SlidingBullet(length: 11.8f, seconds: .25f);

/// <summary>The Great Kiln: the same shock wave.</summary>
public sealed class Bullet5034 : Bullet1031;

/// <summary>Where the wave of the toy express ends, one like this runs to either side.</summary>
public sealed class Bullet3007() : SlidingBullet(length: 8, seconds: .5f, restSeconds: .1f);

/// <summary>Sir Xiphias: a shock wave through the whole room.</summary>
public sealed class Bullet5096() : SlidingBullet(length: 25, seconds: .34f);

/// <summary>Toy express: at its far end, or at the wall, the wave parts to both sides.</summary>
public sealed class Bullet1042 : Bullet1031
{
    const int SideWaveBullet = 3007;

    protected override void OnOverDistance() =>
        SpawnRing(SideWaveBullet, 2, Node.Position + moveDirection * slidDistance, bulletAngle + 90);
}
