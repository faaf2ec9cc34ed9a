namespace Kilnheart;

/// <summary>
/// Fiery pumpkin and Young Vesuvia: a lobbed bomb that sets the ground on fire for its row's AliveTime.
/// </summary>
public sealed class Bullet1064 : Bullet1003
{
    /// <summary>The fire no longer hurts for this long before it is gone.</summary>
    const float DyingSeconds = .4f;

    public Node fire = null!;

    protected override void OnInit()
    {
        base.OnInit();
        fire.Active = false;
        lifeLimit = float.PositiveInfinity;
    }

    protected override void ParabolaOver()
    {
        PlayEndEffects();
        Halt();
        BulletModelShow(false);
        Node.Rotation = Quaternion.Identity;
        fire.Active = true;
        fire.LocalScale = Vector3.One;
        BoxEnable(true);
        lifeLimit = Age + m_Data.AliveTime / 1000f;
    }

    protected override void OnFrame()
    {
        float left = lifeLimit - Age;
        if (left > DyingSeconds)
            return;
        BoxEnable(false);
        fire.LocalScale = new(MathQel.Clamp01(left / DyingSeconds));
    }

    protected override void overDistance() => HitHero(null);
}
