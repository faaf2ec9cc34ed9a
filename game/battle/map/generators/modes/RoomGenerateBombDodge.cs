namespace Kilnheart;

/// <summary>The hero is locked into one of two rooms, where bombs fall.</summary>
public sealed class RoomGenerateBombDodge : RoomGenerateChallenge101
{
    const float HeroSlimness = .7f;

    protected override void OnInit() => GameLogic.Self?.SetCollidersScale(HeroSlimness);

    protected override string OnGetFirstRoomTMX() => $"bombdodge{GameLogic.Random(1, 3):D2}";

    protected override void OnStartGameEnd() => CloseDoor();
}
