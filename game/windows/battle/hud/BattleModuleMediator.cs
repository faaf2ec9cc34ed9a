/*
 * Ties the life of a run to that of its window. On registering it picks the panel for the game
 * mode, sets up the mode, opens the HUD and then starts the challenge. On removal it closes the
 * HUD before it releases what the HUD was attached to. The notifications it lists are those that
 * the HUD's OnHandleNotification acts on.
 */
namespace Kilnheart;

/// <summary>The battle as a window: opening it starts the run, closing it ends the run.</summary>
public sealed class BattleModuleMediator() : ModePanelMediator("BattleUI")
{
    public const string NAME = nameof(BattleModuleMediator);

    /// <summary>The HUD answers it with the position of its gold icon.</summary>
    public const string Event_GetGoldPosition = "Event_GetGoldPosition";

    protected override bool Fades => false;

    /// <summary>
    /// A new case in the HUD's OnHandleNotification needs its name here too, or the notification
    /// does not reach it.
    /// </summary>
    protected override List<string> OnListNotificationInterests() =>
        [
            NotifyConst.BATTLE_GAMEOVER,
            NotifyConst.BATTLE_UI_BOSSHP_UPDATE,
            NotifyConst.BATTLE_LEVEL_UP,
            NotifyConst.BATTLE_EXP_UP,
            NotifyConst.BATTLE_CHOOSESKILL_TO_BATTLE_CLOSE,
            NotifyConst.BATTLE_ROOM_TYPE,
            NotifyConst.BATTLE_GET_GOLD,
            NotifyConst.BATTLE_UPDATE_BOTTOM,
            NotifyConst.Mode_Level.Currency_BattleKey,
            NotifyConst.Mode_Greedy.CurrentWaveOver,
            NotifyConst.Mode_Greedy.UpdateCurrentWave,
            NotifyConst.Mode_DefenceOne.CurrentWaveOver,
            NotifyConst.Mode_DefenceOne.UpdateCurrentWave,
            NotifyConst.Mode_Adventure.CurrentWaveOver,
            NotifyConst.Mode_Adventure.UpdateCurrentWave,
            NotifyConst.Mode_DodgeBullets.UpdateWave,
            NotifyConst.BattleUI.level_wave_update,
            NotifyConst.MainUI.GotoShop,
            "MatchDefenceTime_me_dead",
        ];

    protected override void OnRegisterEvery()
    {
        var run = GameLogic.BattleData;
        string? panel = PanelOf(run.GetMode());
        Debugger.Log("LoadBattleUI:" + panel);
        LoadPanel(panel);
        GameLogic.Release.Mode.Init();
        CameraControlM.Instance.ResetCameraSize();
        // Has to follow Mode.Init: the HUD's OnOpen subscribes to the mode's room changes and asks
        // it for the current room.
        mCurrentModeCtrl?.Open();
        GameLogic.SetGameState(GameLogic.EGameState.Gaming);
        // Comes after the HUD has opened, since its OnOpen may hand the challenge the node to show
        // itself in.
        run.Challenge_Start();
    }

    protected override void OnRemoveAfter()
    {
        // Goes first, because the HUD's OnClose still takes its handler off
        // GameLogic.Release.Mode.
        mCurrentModeCtrl?.Close();
        GameLogic.SetGameState(GameLogic.EGameState.Over);
        GameLogic.Release.Release();
        GameLogic.BattleData.Challenge_DeInit();
    }

    /// <summary>
    /// Null stands for a mode without a panel. A mode that is not named here, such as
    /// eChallenge103, falls through to BattleLevelPanel.
    /// </summary>
    static string? PanelOf(GameMode mode) =>
        mode switch
        {
            GameMode.eChallenge101 or GameMode.eChallenge102 or GameMode.eChallenge104 => "BattleChallengePanel101",
            GameMode.eBombField or GameMode.eBombDodge or GameMode.eFlyDodge => "BattleChallengePanel101",
            GameMode.eMatchDefenceTime => "BattleMatchDefenceTime",
            GameMode.eNone or GameMode.eChallengeHangUp or GameMode.eSurvival => null,
            _ => "BattleLevelPanel",
        };
}

public sealed class BattleExample() : RunExample(WindowID.WindowID_Battle);
