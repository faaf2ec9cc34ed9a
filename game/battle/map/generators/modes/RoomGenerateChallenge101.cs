namespace Kilnheart;

/// <summary>Room after room, with doors that open for a victory only.</summary>
public class RoomGenerateChallenge101 : RoomGenerateActivity
{
    protected override void OnEnterDoorAfter() => CloseDoor();
}
