namespace Kilnheart;

/// <summary>A move that fires waves of bullets. They go on after its end, until all are out or the actor leaves play.</summary>
public abstract class VolleyMove(EntityBase entity, int waveCount, float waveSeconds) : AIMoveBase(entity)
{
    protected abstract void CreateFire();

    /// <summary>The first wave leaves at once.</summary>
    protected void StartWaves()
    {
        if (waveCount > 0)
            CreateFire();
        if (waveCount > 1)
            Tweens
                .Sequence(m_Entity)
                .Wait(Math.Max(waveSeconds, Clock.FrameLength))
                .Call(FireLater)
                .Repeat(waveCount - 1);
    }

    void FireLater()
    {
        if (IsInPlay)
            CreateFire();
    }
}
