namespace Kilnheart;

/// <summary>The guard fight: one room, whose next wave comes a while after the last one is beaten.</summary>
public class RoomGenerateChallenge103 : RoomGenerateActivity
{
    bool resting;

    public override bool IsCleared => resting;

    protected override bool HasWaves => true;
    protected virtual float RestSeconds => 5;

    public override void CheckOpenDoor()
    {
        if (resting || !NoEnemyLeft)
            return;
        resting = true;
        HoldMagnet(false);
        Run.Challenge_WaveOver();
        OpenDoor();
        UpdateBattleIn();
        mSequencePool.Get().Wait(RestSeconds).Call(StartNextWave);
    }

    protected override void OnStartGameEnd()
    {
        CloseDoor();
        HoldMagnet(true);
    }

    protected override void OnEnterDoorAfter() => CloseDoor();

    void StartNextWave()
    {
        // What is still on its way belongs to the wave before, which is not played again.
        if (GameLogic.Self is { } hero)
            GameLogic.BattleData.PickUpRest(hero);
        resting = false;
        GameLogic.BattleData.RecallHearts();
        HoldMagnet(true);
        Map.waveroom_createnext_wave();
    }
}
