namespace Kilnheart;

/// <summary>Comedy and Tragedy: has no range and rebounds without end.</summary>
public sealed class Bullet5082 : BulletBase
{
    protected override void OnInit() => Distance = float.PositiveInfinity;

    protected override void OnSetBulletAttribute() => SetRebounds(int.MaxValue);

    // It would haunt a cleared room for ever.
    protected override void OnFrame()
    {
        if (!m_Entity.IsAlive())
            overDistance();
    }
}
