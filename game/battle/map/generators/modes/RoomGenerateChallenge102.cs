namespace Kilnheart;

/// <summary>Waves come into the entry room by the clock, whether the last one is beaten or not.</summary>
public sealed class RoomGenerateChallenge102 : RoomGenerateActivity
{
    /// <summary>A row without a time must not bring a wave in every frame.</summary>
    const float LeastSeconds = 1;

    int waveid;

    protected override bool HasWaves => true;

    protected override void OnStartGame() => Schedule();

    protected override void OnStartGameEnd() => CloseDoor();

    protected override bool CanOpenDoor() => false;

    void Schedule()
    {
        float seconds = SecondsOf(RowOfWave(waveid)?.Args.FirstOrDefault());
        mSequencePool.Get().Wait(Math.Max(LeastSeconds, seconds)).Call(CreateNextWave);
    }

    void CreateNextWave()
    {
        CreateWave(FreshTmx(RowOfWave(++waveid)?.RoomIDs));
        Schedule();
    }
}
