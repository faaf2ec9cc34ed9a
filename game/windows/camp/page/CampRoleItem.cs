using Engine.Interface;

namespace Kilnheart;

/// <summary>Somebody who stands in the yard. The whole figure is the button.</summary>
public sealed class CampRoleItem : Component
{
    public CampFigure Feet = null!;
    public Label Text_Name = null!;

    public void Init(LocalSave.CampRoleOne person, Action<LocalSave.CampRoleOne> onClick)
    {
        Feet.Show(person);
        Text_Name.Text = Say(person.Name);
        Get<ButtonCtrl>()!.onClick = () => onClick(person);
    }
}
