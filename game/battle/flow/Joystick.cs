/*
 * Adds the joystick's handling to GameManager as extension members. JoyEnable ends in ShowJoy and
 * EndGame in RemoveJoy, and all reach the stick through MoveJoy, which asks the current run's mode
 * manager.
 */
namespace Kilnheart;

/// <summary>Shows the joystick of a run, and takes it away.</summary>
public static class Joystick
{
    extension(GameManager game)
    {
        public Node? MoveJoy => GameLogic.Release.Mode.GetMoveJoy();

        public void ShowJoy(bool show)
        {
            if (game.MoveJoy is not { } joystick || !joystick.Exists())
                return;
            var idle = HangUpManager.Instance;
            // On the idle page the argument is ignored: the stick shows in its challenge even for
            // ShowJoy(false), and stays hidden in the battle that plays itself.
            joystick.Active = idle.isHangUpModel ? idle.isHangUpChallengeModel : show;
        }

        /// <summary>Gives the player the hero's controls, or takes them away and stops the hero.</summary>
        public void JoyEnable(bool enable)
        {
            // Without a hero the stick keeps its visibility too.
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
                // With the handlers removed, the end of a movement has to be reported by hand.
                hero.m_MoveCtrl.OnMoveEnd();
                hero.m_AttackCtrl.OnMoveEnd();
            }
            game.ShowJoy(enable);
        }

        public void RemoveJoy()
        {
            if (game.MoveJoy is { } joystick && joystick.Exists())
                joystick.Destroy();
        }

        public void EndGame()
        {
            CameraControlM.Instance.CameraPositionZero();
            game.RemoveJoy();
        }
    }
}
