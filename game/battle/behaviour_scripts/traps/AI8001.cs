namespace Kilnheart;

/// <summary>
/// The old watchtower fires rings that double with each of three waves. It is silent until somebody tells it the
/// wave.
/// </summary>
public sealed class AI8001 : AIBase
{
    const int Bullet = 1038;
    const int LastWave = 3;

    int waveid;

    public void OnWaveUpdate(int wave)
    {
        waveid = wave;
        ReRandomAI();
    }

    protected override void OnInitOnce() => Facade.Instance.SendNotification("UpdateWave", (Action<int>)OnWaveUpdate);

    protected override void OnInit()
    {
        if (waveid is >= 1 and <= LastWave)
            Add(GetActionWaitDelegate(500, ShootRing));
    }

    void ShootRing() =>
        m_Entity.ShootRing(Bullet, m_Entity.m_Body.LeftBullet.Position, 2 << waveid, GameLogic.Random(0f, 100f));
}
