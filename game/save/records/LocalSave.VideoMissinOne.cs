/*
 * Describes a video mission from its table row, and changes the stored count of a mission. Row and
 * reward are kept once found, so Id must be set before they are read.
 */
namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>What the window shows of a mission.</summary>
    public sealed class VideoMissinOne
    {
        public int Id;
        Video_video? row;
        Drop_DropModel.DropData? reward;

        public Video_video? data => row ??= LocalModelManager.Instance.Video_video.GetBeanById(Id);
        public string Name => data == null ? "" : Say(data.Name);
        public Drop_DropModel.DropData DropData => reward ??= Drop_DropModel.GetDropData(data?.Data ?? "");
        /// <summary>
        /// The reward's type picks the sprite set; for equipment and gems IconName must be a
        /// number, or int.Parse throws.
        /// </summary>
        public Engine.Drawing.Sprite? Icon =>
            DropData.type switch
            {
                PropType.eCurrency or PropType.eCamp => SpriteManager.GetCharUI(data?.IconName),
                PropType.eEquip => SpriteManager.GetEquip(int.Parse(data?.IconName ?? "0")),
                PropType.eGem => SpriteManager.GetGem(int.Parse(data?.IconName ?? "0")),
                _ => SpriteManager.GetCharUI("通用"),
            };
    }

    public void Modify_VideoMission(int key, int num)
    {
        // A missing key counts as 0 and is created here; num is added, so -1 turns 1 into 0.
        userInfo._videoCount[key] = userInfo._videoCount.GetValueOrDefault(key) + num;
        userInfo.Refresh();
    }
}
