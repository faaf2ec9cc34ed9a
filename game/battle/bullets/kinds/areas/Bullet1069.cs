namespace Kilnheart;

/// <summary>A line to the wall that warns for a moment, then flashes, hurts and fades.</summary>
public sealed class Bullet1069 : Bullet1024
{
    const float WarningSeconds = .2f;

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
