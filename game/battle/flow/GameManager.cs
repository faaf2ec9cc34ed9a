namespace Kilnheart;

/// <summary>The state of the game and of the room that is played.</summary>
public sealed partial class GameManager
{
    public enum GameState
    {
        eMain,
        eGaming,
    }

    public GameState gameState { get; private set; }

    public void SetGameState(GameState state) => gameState = state;
}
