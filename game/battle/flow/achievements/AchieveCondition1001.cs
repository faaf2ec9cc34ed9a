/*
 * Progress is 1 or 0, judged from the current room and the hits counted for the target room.
 */
namespace Kilnheart;

/// <summary>Reach a room with few hits taken.</summary>
public sealed class AchieveCondition1001 : AchieveConditionBase
{
    int TargetRoom => Argument(1);
    int MostHits => Argument(2);

    protected override int ArgumentCount => 3;
    /// <summary>
    /// With room 10 and 3 hits, exactly 3 still passes and 4 gives 0.
    /// </summary>
    protected override int Progress =>
        GameLogic.Release.Mode.GetCurrentRoomID() >= TargetRoom && Run.GetHittedCount(TargetRoom) <= MostHits ? 1 : 0;
    protected override bool IsOnTrack => Run.GetHittedCount() <= MostHits;
    protected override object[] Values => [TargetRoom, MostHits];

    public override string GetBattleMaxString() => MostHits.ToString();
}
