using Engine.Interface;

namespace Kilnheart;

/// <summary>Tells who has won the match. It grants nothing.</summary>
public sealed class GameOverMatchDefenceTimeCtrl : GameOverModeCtrlBase
{
    const float SecondsBeforeClose = 1;

    public TapToCloseCtrl mCloseCtrl = null!;
    public Label Text_Result = null!;
    public Node Cheer = null!;

    public override void OnInit() => mCloseCtrl.OnClose = GameOverModuleMediator.ReturnToMenu;

    public override void OnOpen()
    {
        Cheer.Active = GameLogic.BattleData.Win;
        mCloseCtrl.Show(false);
        Tweens.Sequence(this).Unscaled().Wait(SecondsBeforeClose).Call(() => mCloseCtrl.Show(true));
    }

    public override void OnLanguageChange() =>
        Text_Result.Text = Say(GameLogic.BattleData.Win ? "You win!" : "You loss.");
}
