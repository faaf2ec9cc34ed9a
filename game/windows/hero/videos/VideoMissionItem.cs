/*
 * Draws one reward of the chain from the claim counts in the save. Nothing is cached, so after a
 * count changes the neighbouring links need a Refresh too, since a link's lock depends on the one
 * before it.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>A link of the chain of free rewards: locked, available or claimed.</summary>
public sealed class VideoMissionItem : Component
{
    public PropOneEquip Reward = null!;
    public Label Text_Info = null!;
    public Label Text_HaveGet = null!;
    public Node Chosen = null!;
    public Node Lock = null!;
    public ButtonCtrl Button_Ad = null!;

    public LocalSave.VideoMissinOne Video { get; set; } = null!;

    public bool IsAvailable => !IsLocked && ClaimsLeft(Video.Id) > 0;

    /// <summary>
    /// Locked while the previous mission still has claims left. Mission 1 looks up id 0, and a
    /// missing key counts as 0, so it is open from the start.
    /// </summary>
    bool IsLocked => ClaimsLeft(Video.Id - 1) > 0;

    public void Refresh()
    {
        Reward.InitProp(Video.DropData);
        Reward.SetButtonEnable(false);
        Reward.SetAlreadyGet(!IsLocked && !IsAvailable);
        Text_Info.Text = Video.Name;
        Lock.Active = IsLocked;
        Chosen.Active = IsAvailable;
        Button_Ad.Node.Active = IsAvailable;
        Text_HaveGet.Text = IsAvailable ? "" : Say(IsLocked ? "Pre_Get_First" : "已领取");
    }

    static int ClaimsLeft(int mission) => LocalSave.Instance.GetUserInfo().videoCount.GetValueOrDefault(mission);
}
