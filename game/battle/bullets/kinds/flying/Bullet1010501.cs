namespace Kilnheart;

/// <summary>Appears a step ahead, hangs there for a moment, then flies.</summary>
public sealed class Bullet1010501 : BulletBase
{
    const float StepAhead = .7f;
    const float HangSeconds = .4f;

    protected override void OnInit()
    {
        headStart = StepAhead;
        OnMove(StepAhead);
    }

    protected override void OnUpdate()
    {
        if (Age > HangSeconds)
            base.OnUpdate();
    }
}
