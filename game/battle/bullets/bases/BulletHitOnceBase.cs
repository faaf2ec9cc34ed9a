namespace Kilnheart;

/// <summary>A strike on a fixed spot: it is announced, then hurts for a while.</summary>
public class BulletHitOnceBase : BulletBase
{
    /// <summary>Milliseconds until it hurts.</summary>
    public int DelayTimeEnable = 100;

    /// <summary>Milliseconds for which it hurts.</summary>
    public int BoxEnableTime = 100;

    /// <summary>Otherwise it stays for the row's AliveTime.</summary>
    public bool EndsWithWindow;

    bool struck;

    /// <summary>The moment at which it begins to hurt. Its model is seen from then on.</summary>
    protected virtual void OnStrike() => BulletModelShow(true);

    protected override void OnInit()
    {
        struck = false;
        BoxEnable(false);
        BulletModelShow(false);
    }

    protected override void OnUpdate()
    {
        float opens = DelayTimeEnable / 1000f;
        if (!HasReached(opens))
            ShowLandingMark(Node.Position, Age / opens);
        else if (!struck)
        {
            struck = true;
            mark?.Hide();
            BoxEnable(true);
            OnStrike();
        }
        else if (bBoxEnable && HasReached(opens + BoxEnableTime / 1000f))
        {
            BoxEnable(false);
            if (EndsWithWindow)
                overDistance();
        }
    }
}
