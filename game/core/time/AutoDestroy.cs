/*
 * Destroys its node once DestroyTime has run out in scaled frame time, counted from activation or
 * from SetDestroyTime.
 */
namespace Kilnheart;

public sealed class AutoDestroy : DespawnTimer
{
    public float DestroyTime = 1;
    protected override float Length
    {
        get => DestroyTime;
        set => DestroyTime = value;
    }

    public void SetDestroyTime(float time) => Set(time, true);

    protected override void Over() => Node.Destroy();
}
