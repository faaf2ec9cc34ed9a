using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>A hero on its plinth: with its power, or dark behind a lock that leads to its offer.</summary>
public sealed class CorpsHeroSlot : Component
{
    static readonly Colour shadow = Colour.Parse("#6a609c");

    public HeroFigure Feet = null!;
    public Node Power = null!;
    public Label Text_Power = null!;
    public ButtonCtrl Button_Unlock = null!;

    public void Show(int hero)
    {
        var save = LocalSave.Instance;
        bool isOwned = save.GetHaveRole().Contains(hero);
        Feet.Show(save.GetRoleTransfer(hero), weapon: 0);
        Feet.Node.GetBelow<Body>()!.Colour = isOwned ? Colour.White : shadow;
        Power.Active = isOwned;
        Button_Unlock.Node.Active = !isOwned;
        Button_Unlock.onClick = () => PopUnlockRoleUIPanel.Offer(hero);
        if (!isOwned)
            return;
        string caption = Say("战力");
        Text_Power.Text = $"{caption} <color=#ffda63>{Digits.Grouped(save.GetPowerByRoleId(hero))}</color>";
    }
}
