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

/// <summary>The state of the game and of the room that is played, and the switch of the joystick.</summary>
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

    public Node? MoveJoy => GameLogic.Release.Mode.GetMoveJoy();

    public void SetGameState(GameState state) => gameState = state;

    public void SetRoomState(RoomState state) => RoomState = state;

    public void SetRunning() => SetRoomState(RoomState.Runing);

    public void SaveHeirChooseData(int talentId, int skillId, int sickId) => HeirChoice = (talentId, skillId, sickId);

    public void ShowJoy(bool show)
    {
        if (!MoveJoy.Exists())
            return;
        var idle = HangUpManager.Instance;
        MoveJoy.Active = idle.isHangUpModel ? idle.isHangUpChallengeModel : show;
    }

    /// <summary>Gives the player the hero's controls, or takes them away and stops the hero.</summary>
    public void JoyEnable(bool enable)
    {
        if (GameLogic.Self is not { } hero)
            return;
        if (enable)
        {
            hero.m_MoveCtrl.RegisterJoyEvent();
            hero.m_AttackCtrl.RegisterJoyEvent();
        }
        else
        {
            hero.m_MoveCtrl.RemoveJoyEvent();
            hero.m_AttackCtrl.RemoveJoyEvent();
            hero.m_MoveCtrl.OnMoveEnd();
            hero.m_AttackCtrl.OnMoveEnd();
        }
        ShowJoy(enable);
    }

    public void RemoveJoy()
    {
        if (MoveJoy.Exists())
            MoveJoy.Destroy();
    }

    public void EndGame()
    {
        CameraControlM.Instance.CameraPositionZero();
        RemoveJoy();
    }
}
