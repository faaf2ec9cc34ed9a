namespace Kilnheart;

public enum RoomState
{
    Invalid,
    Wait,
    Runing,

    /// <summary>The hero is on the way through a door.</summary>
    Throughing,
    Boss,
    Over,
}

/// <summary>The state of the game and of the room that is played.</summary>
public sealed class GameManager
{
    public enum GameState
    {
        eMain,
        eGaming,
    }

    public GameState gameState { get; private set; }
    public RoomState RoomState { get; private set; }

    /// <summary>What the player chose for an heir: a talent, a skill and an ailment.</summary>
    public (int talentId, int skillId, int sickId) HeirChoice { get; private set; }

    public void SetGameState(GameState state) => gameState = state;

    public void SetRoomState(RoomState state) => RoomState = state;

    public void SetRunning() => SetRoomState(RoomState.Runing);

    public void SaveHeirChooseData(int talentId, int skillId, int sickId) => HeirChoice = (talentId, skillId, sickId);
}
