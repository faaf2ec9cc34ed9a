namespace Kilnheart;

/// <summary>Tells the sound component that its clip has ended; runs on through a pause.</summary>
public sealed class AutoDespawnSound : DespawnTimer
{
    public float DespawnTime = 1;
    public SoundManager.SoundData? sounddata;
    public Action<string, SoundManager.SoundData?>? callback;
    protected override float Length
    {
        get => DespawnTime;
        set => DespawnTime = value;
    }
    protected override float Passed => Updater.deltaIgnoreTime;

    public void SetDespawnTime(float time) => Set(time, true);

    protected override void Over()
    {
        if (callback == null)
            Node.Destroy();
        else
            callback(Node.Name, sounddata);
    }
}
