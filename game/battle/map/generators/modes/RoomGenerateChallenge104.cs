namespace Kilnheart;

/// <summary>Room after room. Where no monster waits, the door is open.</summary>
public sealed class RoomGenerateChallenge104 : RoomGenerateActivity;
