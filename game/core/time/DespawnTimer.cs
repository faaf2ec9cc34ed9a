/*
 * Counts left down by Passed on each frame and calls Over once when nothing remains; an
 * activation, or Set with start true, arms it again.
 */
namespace Kilnheart;

/// <summary>Does something to its node some time after each activation.</summary>
public abstract class DespawnTimer : Component
{
    bool bStart;
    float left;

    protected abstract float Length { get; set; }
    protected virtual float Passed => Updater.delta;
    protected abstract void Over();

    protected void Set(float time, bool start)
    {
        Length = left = time;
        // A false start leaves a stopped timer stopped, while a running one goes on with the new
        // time.
        bStart |= start;
    }

    protected override void Enabled()
    {
        bStart = true;
        left = Length;
    }

    protected override void Frame()
    {
        if (!bStart || (left -= Passed) > 0)
            return;
        bStart = false;
        Over();
    }
}
