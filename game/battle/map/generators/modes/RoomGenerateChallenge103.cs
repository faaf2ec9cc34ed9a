namespace Kilnheart;

/// <summary>The guard fight: one room, whose next wave comes a while after the last one is beaten.</summary>
public class RoomGenerateChallenge103 : RoomGenerateActivity
{
    bool resting;

    protected override bool HasWaves => true;
    protected virtual float RestSeconds => 5;

    public override void CheckOpenDoor()
    {
        if (resting || !NoEnemyLeft)
            return;
        resting = true;
        Run.Challenge_WaveOver();
        OpenDoor();
        UpdateBattleIn();
        mSequencePool.Get().Wait(RestSeconds).Call(StartNextWave);
    }

    protected override void OnStartGameEnd() => CloseDoor();

    protected override void OnEnterDoorAfter() => CloseDoor();

    void StartNextWave()
    {
        resting = false;
        Map.waveroom_createnext_wave();
    }
}
