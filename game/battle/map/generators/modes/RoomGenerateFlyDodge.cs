namespace Kilnheart;

/// <summary>The hero is locked into the entry room, and the challenge brings what there is to dodge.</summary>
public sealed class RoomGenerateFlyDodge : RoomGenerateChallenge101
{
    protected override void OnStartGameEnd() => CloseDoor();
}
