namespace Kilnheart;

/// <summary>The chest, and over it a strip for icons of what it may hold.</summary>
public sealed class BoxOpenBoxCtrl : Component
{
    const float ShowSeconds = .3f;

    public BoxOpenBoxAniCtrl mBoxCtrl = null!;
    public BoxOpenScrollCtrl mScrollCtrl = null!;

    public void PlayScrollShow(bool show)
    {
        Tweens.Kill(mScrollCtrl.Node);
        mScrollCtrl.Node.LocalScale = Vector3.Zero;
        if (show)
            mScrollCtrl.Node.ScaleTo(1, ShowSeconds);
    }
}
