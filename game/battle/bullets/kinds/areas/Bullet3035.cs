namespace Kilnheart;

/// <summary>A beam of a bomb from the sky. It breaks out of the ground in one go.</summary>
public sealed class Bullet3035 : Bullet1024
{
    /// <summary>The length for which its effect is drawn.</summary>
    const float EffectLength = 13;

    BulletBombDodge_effect effectctrl = null!;

    protected override void OnInit()
    {
        base.OnInit();
        effectctrl ??= mBulletModel!.GetBelow<BulletBombDodge_effect>()!;
        float share = MeasureLength() / EffectLength;
        effectctrl.Node.LocalScale = new(1, 1, share);
        effectctrl.SetScale(share);
    }
}
