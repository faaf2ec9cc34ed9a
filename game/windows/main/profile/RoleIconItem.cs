using Engine.Interface;

namespace Kilnheart;

/// <summary>A face in the player's frame, or a frame around the player's face. A tap chooses it.</summary>
public sealed class RoleIconItem : Component
{
    public Image img_icon = null!;
    public Image img_kuang = null!;
    public Node obj_use = null!;
    public Node obj_lock = null!;
    public ButtonCtrl button_onclick = null!;

    static LocalSave Save => LocalSave.Instance;

    public void Init(ProfileLook look, Action onChosen)
    {
        var user = Save.GetUserInfo();
        Portrait.Show(
            img_icon,
            img_kuang,
            look.IsFrame ? user.UserIcon : look.Name,
            look.IsFrame ? look.Name : user.UserKuang
        );
        obj_use.Active = look.Name == (look.IsFrame ? user.UserKuang : user.UserIcon);
        obj_lock.Active = !look.IsUnlocked;
        button_onclick.onClick = () =>
        {
            Choose(look);
            onChosen();
        };
    }

    static void Choose(ProfileLook look)
    {
        if (!look.IsUnlocked)
            TipsUIManager.Instance.Show(WayTo(look));
        else if (look.IsFrame)
            Save.SetUserKuang(look.Name);
        else
            Save.SetUserIcon(look.Name);
    }

    static string WayTo(ProfileLook look)
    {
        return Save.GetLevel() < look.Level
            ? Say("等级{0}解锁", look.Level)
            : Say("通过第{0}章第{1}关解锁", look.Chapter, look.Room);
    }
}
