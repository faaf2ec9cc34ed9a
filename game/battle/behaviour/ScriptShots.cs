namespace Kilnheart;

/// <summary>Bullets that a script or a move fires without a weapon. A silenced actor fires none.</summary>
public static class ScriptShots
{
    public static BulletBase? Shoot(this EntityBase actor, int bulletId, Vector3 from, float heading) =>
        GameLogic.Release.Bullet.CreateBullet(actor, bulletId, from, heading);

    /// <summary>Bullets evenly all around.</summary>
    public static void ShootRing(this EntityBase actor, int bulletId, Vector3 from, int count, float firstHeading = 0)
    {
        for (int i = 0; i < count; i++)
            actor.Shoot(bulletId, from, firstHeading + i * 360f / count);
    }

    /// <summary>
    /// What flies out of an actor that bursts. Its bullets hang around the body for a moment, so that a player who stands
    /// near can step away. A stone beside the actor holds them on its side; one beneath it, as it flew, stops none.
    /// </summary>
    public static void Burst(this EntityBase actor, int waitingBulletId, int count, float firstHeading = 0)
    {
        const float Radius = .8f;
        const float Gap = .05f;
        for (int i = 0; i < count; i++)
        {
            float heading = firstHeading + i * 360f / count;
            RayCastManager.CastMinDistance(actor.Above(.5f), heading, fly: false, out float free);
            bool isAboveStone = free == 0;
            float reach = isAboveStone ? Radius : Math.Clamp(free - Gap, 0, Radius);
            actor.Shoot(waitingBulletId, actor.Above() + Utils.GetDirection(heading) * reach, heading);
        }
    }

    /// <summary>The point so high above an actor's feet.</summary>
    public static Vector3 Above(this EntityBase actor, float height = 1) => actor.position + Vector3.UnitY * height;
}
