using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>One slot of a wheel.</summary>
public sealed class GameTurnTableOneCtrl : Component
{
    const float PulseScale = 1.3f;
    const float PulseSeconds = .18f;

    public Node child = null!;
    public Image Image_Icon = null!;
    public Label Text_Value = null!;
    public PropOneEquip Item = null!;
    public Node Tick = null!;

    public TurnTableData mData { get; private set; } = TurnTableData.Empty;

    public void Init(TurnTableData prize)
    {
        mData = prize;
        Tweens.Kill(this);
        child.LocalScale = Vector3.One;
        Tick.Active = false;
        Item.Node.Active = prize.Drops.Count > 0;
        Image_Icon.Node.Active = !Item.Node.Active;
        if (Item.Node.Active)
            Item.InitProp(prize.Drops[0]);
        else
            Image_Icon.Sprite = IconOf(prize);
        Text_Value.Text = prize.type is TurnTableType.Gold or TurnTableType.Diamond
            ? $"x{Digits.Grouped(prize.value)}"
            : "";
        Text_Value.Colour = LocalSave.QualityColors.GetValueOrDefault(prize.quality, Colour.White);
    }

    /// <summary>Pulses and gets a tick. From now on it holds nothing.</summary>
    public void ShowWon()
    {
        mData = TurnTableData.Won;
        Tweens
            .Sequence(this)
            .Unscaled()
            .Then(child.ScaleTo(PulseScale, PulseSeconds))
            .Then(child.ScaleTo(1, PulseSeconds))
            .Call(() => Tick.Active = true);
    }

    static Sprite? IconOf(TurnTableData prize) =>
        prize.type switch
        {
            TurnTableType.PlayerSkill or TurnTableType.EventSkill or TurnTableType.HPAdd =>
                SpriteManager.GetSkillIconByID((int)prize.value),
            TurnTableType.Gold => SpriteManager.GetUICommonCurrency(CurrencyType.Gold),
            TurnTableType.Diamond => SpriteManager.GetUICommonCurrency(CurrencyType.Diamond),
            TurnTableType.Boss => SpriteManager.GetBattle("GameTurn_Monster"),
            >= TurnTableType.Reward_Gold2 => SpriteManager.GetBattle(prize.type.ToString()),
            _ => SpriteManager.GetBattle($"GameTurn_{prize.type}"),
        };
}
