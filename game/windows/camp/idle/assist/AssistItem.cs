/*
 * Fills one slot with a hero's name and icon and keeps the hero's id, which the owning window
 * reads back on a click and when it moves the light.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>A hero who could help in the idle battle.</summary>
public sealed class AssistItem : Component
{
    const int RoleIconOffset = 6000;

    public ButtonCtrl Button_choose = null!;
    public Node Obj_light = null!;
    public Image Image_head = null!;
    public Label Text_name = null!;

    public int mRoleId { get; private set; }

    public void Show(int hero)
    {
        mRoleId = hero;
        Text_name.Text = Heroes.NameOf(hero);
        Image_head.Sprite = SpriteManager.GetRoleIcon($"{hero + RoleIconOffset}");
    }
}
