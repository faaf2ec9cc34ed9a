namespace Kilnheart;

/// <summary>A line to the wall that warns for a moment, then flashes, hurts and fades.</summary>
public sealed class Bullet1069 : Bullet1024
{
    const float WarningSeconds = .2f;
    const float WarningWidth = .2f;
    const int FadeCurveId = 100024;

    protected override float Width => bBoxEnable ? Ballistics.Curve(FadeCurveId).At(Age) : WarningWidth;

    protected override void OnInit()
    {
        base.OnInit();
        BoxEnable(false);
    }

    protected override void OnFrame()
    {
        if (!bBoxEnable && HasReached(WarningSeconds))
            BoxEnable(true);
    }
}
