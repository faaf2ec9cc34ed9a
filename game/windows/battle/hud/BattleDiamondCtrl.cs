using Engine.Interface;

namespace Kilnheart;

/// <summary>The diamonds of the run, for a HUD that wants to show them.</summary>
public sealed class BattleDiamondCtrl : Component
{
    public Node Image_Diamond = null!;
    public Label Text_Diamond = null!;

    public void UpdateDiamond() => SetValue(GameLogic.BattleData.GetDiamond());

    public void SetValue(long diamonds) => Text_Diamond.Text = Digits.Grouped(diamonds);

    /// <summary>Where flying diamonds head for.</summary>
    public Vector3 GetDiamondPosition() => Image_Diamond.Position;
}
